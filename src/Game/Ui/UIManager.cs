namespace Yunfan.Game;

public class UIManager : Manager<UIManager>, ILateUpdate
{
    public readonly Dictionary<string, UIPage> _pagesDic = [];

    public void OnLateUpdate(float deltaTime) { }
    public void ClosePage(string id) { }
    public void CloseStageUIs() { }
}
