using System.Text.Json;
using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>Answers that the connection takes with it, after the server has done what it was asked for.</summary>
public sealed class LostAnswersTests
{
    const int SupplyBox = 101059, BoxUse = 3, Timber = 511, Hall = 201, SmallDonation = 1;

    /// <summary>What differs between two runs of the same play.</summary>
    static readonly Regex chance = new(@"pUUID|pCellDic|UserDataModel\.(Token|JsonData)");

    static PersonVo Hero => PersonModel.Instance.personInfoDic.Values.MinBy(static hero => hero.level);

    static TaskVo FinishedTask => TaskModel.Instance.AllTasks.First(static task => task.IsRewardWaiting);

    static readonly Dictionary<string, Action> deeds = new()
    {
        ["use"] = () => BagSystem.Instance.SendMerge(BoxUse, Outfit.InBag<ItemVo>(SupplyBox).id, 2, 0),
        ["buy"] = () => MarketSystem.Instance.RequestMarketBuy(Timber, 1),
        ["draw"] = () => MarketSystem.Instance.SendMarketBuyClientItem(MarketIds.HeroDraw, 1),
        ["raise a hero"] = () => PersonSystem.Instance.SendPersonLevelUp(Hero.id, 1),
        ["dress him"] = () => PersonSystem.Instance.SendAddEquip2022(Hero.id, PersonModel.Instance.BetterGear(Hero).Select(static piece => piece.id)),
        ["raise the hall"] = () => LCPlayerSystem.Instance.SendBuildUpLevel(LCModel.Instance.GetPlayerFirstBuildingByBuildingID(Hall, false).pObjID),
        ["collect the mail"] = () => MailSystem.Instance.MailGet(MailSystem.All),
        ["finish a task"] = () => TaskSystem.Instance.SendTaskGetReward(FinishedTask.taskId),
        ["donate"] = () => CampSystem.Instance.SendCampDoate(SmallDonation),
        ["change the name"] = () => UserSystem.Instance.SendChangeName("归航者"),
    };

    [Fact]
    public void The_client_hears_them_on_its_next_connection_and_knows_as_much_as_if_none_had_been_lost()
    {
        var (heard, lost) = (Play(isHeard: true), Play(isHeard: false));
        Assert.Equal([], heard.Except(lost));
        Assert.Equal([], lost.Except(heard));
    }

    /// <summary>What the client knows at the end.</summary>
    static HashSet<string> Play(bool isHeard)
    {
        using var game = new GameRun();
        game.EnterAsVeteran();
        void DoAll()
        {
            foreach (var (name, deed) in deeds)
            {
                string before = SavedState(game);
                deed();
                Assert.True(SavedState(game) != before, $"{name}: refused");
            }
            game.Step();
        }
        if (isHeard) DoAll();
        game.LoseAnswers(isHeard ? () => { } : DoAll);
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\nsleep 3");
        return [.. Leftovers.WhatIsHeld().Where(line => !chance.IsMatch(line))];
    }

    static string SavedState(GameRun game) => game.OnServer(player => JsonSerializer.Serialize(player.State, SavedGame.Json));
}
