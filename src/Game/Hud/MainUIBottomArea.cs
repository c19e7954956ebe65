namespace Yunfan.Game;

/// <summary>Cancel and confirm below the city while something is being built.</summary>
public sealed class MainUIBottomArea : Component
{
    public ButtonScaler btnCancel, btnConfirm, btnClose;

    Action editorCancel;

    public void InitCallBack(Action cancel, Action confirm, Action editorCancel)
    {
        btnCancel.onClick = btnClose.onClick = cancel;
        btnConfirm.onClick = confirm;
        this.editorCancel = editorCancel;
    }

    public void OnBuildEditorCancel() => editorCancel?.Invoke();

    public Node GetConfirmBtnRect() => btnConfirm.Node;
}
