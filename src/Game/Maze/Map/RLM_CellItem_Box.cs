namespace Yunfan.Game;

/// <summary>The treasure at the end of a chapter.</summary>
public sealed class RLM_CellItem_Box : Component
{
    public Animator _animator;
    public Image _box;
    public Node _hint, _finished;

    public void SetState(RLM_CellItemStage stage)
    {
        bool isEmptied = stage == RLM_CellItemStage.Finish;
        _box.Sprite = SpriteManager.GetRichManBox(isEmptied ? "2" : "1");
        _hint.Active = stage == RLM_CellItemStage.Finish_Next;
        _finished.Active = isEmptied && RLM_Model.Instance.is_all_finish;
        _animator.Play(stage switch
        {
            RLM_CellItemStage.Finish_Next => "RLM_CellItem_Box_CanOpen",
            RLM_CellItemStage.Lock => "RLM_CellItem_Box_Open",
            _ => "",
        });
    }
}
