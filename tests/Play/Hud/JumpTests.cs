namespace Yunfan.Tests;

/// <summary>Jumps as tables name them: by number.</summary>
public sealed class JumpTests : PlayTest
{
    readonly List<string> opened = [];

    public JumpTests()
    {
        game.EnterCity();
        game.Until(() => IsOpen(nameof(MainUI)), "the main screen is there");
        game.Pass(1.5f);
        EventManager.AddEventListener(EventName.EVENT_UIPAGE_OPENUI, opened.Add);
    }

    /// <summary>What the jump opens, the tips in between by their words.</summary>
    string Jump(int type, int param = 0)
    {
        opened.Clear();
        bool may = JumpManager.Instance.Jump(type, param);
        game.Pass(1.3f);
        var pages = opened.Where(p => p is not (nameof(MainUI) or nameof(ToastTipUI)));
        return $"{may} {string.Join(' ', pages)}".TrimEnd();
    }

    [Fact]
    public void Every_number_leads_to_its_page_or_says_why_not()
    {
        (int Type, string Goes)[] cases =
        [
            (4400, "True BagUI"), (1100, "True RoleInfoNewUI"), (600, "True FriendUI"), (801, "True TaskTitleUI"),
            (2200, "True ActivityGiftList2022"), (762, "True ActivityListNew"),
            (2701, "True TaskUI"), (6100, "True UpExpAccessUI"), (4501, "True AccessUI2"), (500, "True PointGoldUI"), (4000, "True SevenDaysMainUI"),
            // An open shop is reached from anywhere, whatever has been built.
            (704, "True ActivityGiftList2022"), (705, "True ActivityGiftList2022"),
            // The hall stands, house and tea house do not; nor does anything of the last two types.
            (100201, "True MunicipalHallMainUI"), (100101, "False"), (100202, "False"), (200003, "False"), (207001, "False"),
            (700, "False"), (763, "False"), (401, "False"), (900, "False"), (2000, "False"), (2010, "False"), (8000, "False"),
            // Numbers that mean nothing lead home.
            (151, "True"), (9999, "True"),
        ];
        foreach (var (type, goes) in cases)
        {
            opened.Clear();
            Assert.Equal(goes != "False", JumpManager.Instance.IsOpen(type));
            Assert.Empty(opened);
            Assert.Equal($"{type} {goes}", $"{type} {Jump(type)}");
            if (type is > 100_000 && goes == "False") Assert.Contains(nameof(ToastTipUI), opened);
            foreach (var page in UIManager.Instance._pagesDic.Keys.Where(p => p != nameof(MainUI)).ToArray()) UIManager.Instance.ClosePage(page);
            game.Pass(.5f);
            Assert.True(IsOpen(nameof(MainUI)), $"no main screen after {type}");
        }

        EventManager.TriggerEvent(EventName.EVENT_JUMP_BY_STRING, "abc");
        JumpManager.Instance.Jump(4400);
        Assert.Equal("True RoleInfoNewUI", Jump(1100));

        // A tea house alone opens none of the draws that come later, nor the shops that sell nothing yet.
        game.Do("gm build add 202\nsleep 1");
        Hear(GAME.G_SMOpenFuncList, new sm_open_func_list { FuncId = { (int)TableOpenFuncEnum.ChouKa_Tab } });
        foreach (int closed in new[] { 5002, 5003, 5004, 5005, 704, 705, 6002, 6003, 6004 }) Assert.Equal("False", Jump(closed));
    }
}
