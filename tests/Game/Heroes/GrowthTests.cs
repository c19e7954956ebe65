using ProtocPacket;

namespace Yunfan.Game.Tests;

public class GrowthTests
{
    static RideConfigVo Mount(int attack, params (int Level, int Attack, int Refit, string Cost)[] levels)
    {
        var kind = new RideConfigVo();
        kind.Fulldata(new() { id = 7, attack = attack });
        RideLevelDataVo last = null;
        foreach (var (level, add, refit, cost) in levels)
        {
            var data = new RideLevelDataVo();
            data.Fulldata(new() { id = 7, level = level, attack = add, refitLevel = refit, consumeItem = cost });
            data.AppendLastLevelData(last);
            kind.AppendLevelConfig(last = data);
        }
        kind.CheckRefitUnlock();
        return kind;
    }

    static void SetParts(RideVo ride, params (int Rank, int Score)[] parts)
    {
        for (int i = 0; i < parts.Length; i++) ride.SetPart(i + 1, new rideRefitData { Pos = i + 1, Rank = parts[i].Rank, Score = parts[i].Score });
    }

    [Fact]
    public void Refitted_parts_multiply_what_the_mount_is_and_not_its_level()
    {
        var kind = Mount(100, (1, 40, 0, ""), (3, 90, 1, ""));
        void Part(int pos, int rank, int ratio)
        {
            var part = new RidePartDataVo();
            part.Fulldata(new() { id = 7, pos = pos, partRank = rank, ridePartRatio = ratio });
            kind.AppendPartRankConfig(pos, part);
        }
        Part(1, 1, 5000);
        Part(3, 1, 2000);
        var ride = new RideVo(kind);
        ride.SetLevel(1);
        SetParts(ride, (1, 10), (1, 0), (1, 5), (1, 0));
        Assert.Equal(740, ride.GetProp(0));

        // A level without a row has what the level below it has.
        ride.SetLevel(2);
        Assert.Equal(740, ride.GetProp(0));

        (RideConfig.Instance.perfectBouns, RideConfig.Instance.goldBouns) = (.25f, .5f);
        SetParts(ride, (4, 0), (4, 0), (5, 0), (4, 0));
        Assert.Equal(165, ride.GetProp(0));
        SetParts(ride, (5, 0), (5, 0), (5, 0), (5, 0));
        Assert.Equal(215, ride.GetProp(0));
        SetParts(ride, (5, 0), (5, 0), (5, 0), (3, 0));
        Assert.Equal(140, ride.GetProp(0));

        // The server's word on parts and ranks that do not exist changes nothing.
        ride.SetPart(5, new rideRefitData { Pos = 5, Rank = 9, Score = 9 });
        SetParts(ride, (9, 9));
        Assert.Equal((0, 140), (ride.GetTotalPartScore(), ride.GetProp(0)));
    }

    [Fact]
    public void Costs_of_levels_add_up_and_levels_may_be_missing()
    {
        var kind = Mount(1, (1, 0, 0, "501|10"), (3, 0, 1, "501|5,502|2"));
        Assert.Equal((3, 3, null), (kind.GetMaxLevel(), kind.unlockRefitLevel, kind.GetLevelData(2)));
        Assert.Equal([(501, 15L), (502, 2L)], kind.GetLevelData(3).rideLevelTotalConsume.Select(c => (c.Key, c.Value)).Order());
        Assert.Equal(5, kind.GetLevelData(3).rideLevelCurConsume[501]);
    }

    [Fact]
    public void A_hero_level_opens_positions()
    {
        var level = new PersonUpLevelPropsVo();
        level.FullData(new() { level = 12, openSkillPos = "1|2||4|", skillPosCurLevel = "1|3,2|1,,4" });
        Assert.Equal([true, false, true], new[] { 2, 3, 4 }.Select(level.GetSkillPosIsOpen));
        Assert.Equal([3, 1, -1, -1], new[] { 1, 2, 4, 5 }.Select(level.GetCurLevelByPos));
        Assert.Equal(-1, level.GetMaxLevelByPos(1));
    }

    [Fact]
    public void A_star_may_cost_no_copies()
    {
        var star = new PersonUpStarPropsVo();
        star.FullData(new() { OntologyNum = 0, OntologyStar = 5, AnyNum = 2, AnyStar = 4 });
        Assert.Equal((false, 0, 2, 4), (star.isNeedOntology, star.needOntologyStar, star.needAnyNum, star.needAnyStar));
    }
}
