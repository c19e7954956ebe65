namespace Yunfan.Game;

/// <summary>Leads the player from wherever he is to a function of the game, by its number.</summary>
public class JumpManager : Proxy<JumpManager>
{
    /// <summary>The page behind a number, with the item or tab that it opens with.</summary>
    static readonly Dictionary<int, (string Page, object[] Args)> pages = new()
    {
        [1100] = ("RoleInfoNewUI", []), [2010] = ("ItemUsePanel", [101015]), [2020] = ("ItemUsePanel", [101016]), [2300] = ("UplevelDesUI", []),
        [4410] = ("BagItemResolveUI", [2]), [4501] = ("AccessUI2", [2]), [6100] = ("UpExpAccessUI", [EXP_ITEM_ID]),
    };

    /// <summary>Whether the jump may run now. It says why not.</summary>
    public bool JumpCheck(int jumpType)
    {
        if (pages.ContainsKey(jumpType)) return true;
        TipsUIManager.Instance.Show("这里还没有开放");
        return false;
    }

    public bool Jump(int jumpType, int param)
    {
        if (!JumpCheck(jumpType)) return false;
        UIManager.Instance.OpenPage(pages[jumpType].Page, pages[jumpType].Args);
        return true;
    }
}
