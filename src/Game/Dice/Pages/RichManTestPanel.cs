using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Game;

/// <summary>For testers: throws of a chosen number, and an event of each kind that is made up without the server.</summary>
public sealed class RichManTestPanel : PageWidget
{
    const int Faces = 6, Lasting = 180_000;

    static readonly string[] eventNames = ["BOSS", "金币", "收购", "订单", "折扣", "派遣", "消息", "奖罚", "小黑屋", "衰神", "财神", "通关", "碎片"];
    static readonly int[][] cards = [[1, 2, 1000], [1, 3, 1000], [1, DiceRules.LockCard, 5], [1, 5, 3000]];

    public Node buttons;

    public void Build(RichManUI page)
    {
        buttons.ShowCopies<ButtonScaler>(Faces + eventNames.Length, (button, i) =>
        {
            button.Node.Name = button.Node.GetInChildren<Label>(inactive: true).Text = i < Faces ? $"{i + 1}" : eventNames[i - Faces];
            button.Box.AnchoredPosition = new(i % Faces * button.Box.Width, -(i / Faces) * button.Box.Height);
            button.onClick = () =>
            {
                if (!page.CanThrow) return;
                if (i < Faces) Throw(page, i + 1);
                else MakeUp(page, (E_RichManEventType)(i - Faces + 1));
            };
        });
        listeners.On(EventName.EVENT_GM_DEBUG_UPDATE, ShowButtons);
        ShowButtons();
    }

    void ShowButtons() => buttons.Active = GMTools.Instance.pGMDebug;

    static void Throw(RichManUI page, int number)
    {
        var model = RichManModel.Instance;
        if (model.First(EventTypeBoss) == null && UserDataModel.Instance.GetMoneyCountByType(DiceRules.Fare) < model.PlayDiseCost)
        {
            TipsUIManager.Instance.ShowWordsById(WordIds.TooLittleCurrency);
            AccessUI.Open(DiceRules.Fare);
        }
        else page.Throw(() => GMTools.SendGMString($"rich throw {number}"));
    }

    static void MakeUp(RichManUI page, E_RichManEventType kind)
    {
        if (kind == EventTypeBuyBuild)
        {
            page.TestJump();
            return;
        }
        var made = Sample(kind);
        RichManModel.Instance.eventList.Add(made);
        page.CheckEvent(made);
    }

    public static RichManEventDataVo Sample(E_RichManEventType kind)
    {
        var made = new RichManEventDataVo { event_type = kind };
        made.datas = kind switch
        {
            EventTypeBoss => [101, 0],
            EventTypeCoin => [10000],
            EventTypeSuperOrder => [30000, 101018, 5, 1, 101019, 5, 0, 101021, 2, 0],
            EventTypeDiscount => [1, 1000, 800, 80, 101, 1000],
            EventTypeWaiterDispatch => [1, 1, 136, 2500, 103, 800],
            EventTypeInvest => [1, 1000, 60, 101, 2500],
            EventTypeReward => [.. cards[SharedRandom.Range(0, cards.Length)]],
            EventTypePayGod or EventTypeRichGod => [3, 1],
            EventTypeFinishBox or EventTypeBuyBuild => [101018, 10, 101019, 10, 101019, 10, 101019, 10, 101019, 10],
            EventTypeGetFixItem => [101059, 1, 101060, 1],
            _ => [0],
        };
        if (made.IsLock || kind is (>= EventTypeSuperOrder and <= EventTypeInvest) or EventTypeNoMove) made.event_over_time = Lasting;
        return made;
    }
}
