using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>
/// Compares a running battle, while nothing moves, with what the server would tell a client that comes back to it now. Both are put into the
/// same words, so a line that only one of them has is a fault.
/// </summary>
static class BattleSight
{
    const float BarTolerance = .01f;

    static MTMgr Mgr => MTMgr.Instance;

    public static List<string> Faults(BattleSession session)
    {
        List<string> told = [.. Told(session)], shown = [.. Shown()];
        return
        [
            .. told.Except(shown).Select(line => $"missing: {line}"),
            .. shown.Except(told).Select(line => $"shown: {line}"),
            .. Mgr.GetAllEntityList().ToArray().Where(unit => !unit.IsDead()).SelectMany(CardFaults),
            .. BoardRowFaults(),
        ];
    }

    // ---- The server ----

    static IEnumerable<string> Told(BattleSession session)
    {
        var (battle, rest) = (session.ReEnter([]), session.CatchUp());
        var enemies = battle.Enemys.Fighters.Select(fighter => fighter.BaseBody.Id).ToHashSet();
        var summoned = rest.SummonFights.Select(summon => summon.EnemyBaseBody.OwnerBaseBody);
        var fighters = battle.Owners.Fighters.Concat(battle.Enemys.Fighters).Select(fighter => fighter.BaseBody);
        var bodies = fighters.Concat(summoned).ToDictionary(body => body.Id);
        var mute = rest.AddBuff.Where(buff => BansCasting(buff.BuffId)).Select(buff => buff.BaseRecord.Id).ToHashSet();

        foreach (var turn in rest.FightRounds) yield return Turns(turn.OprCharId == battle.OwnerCharId, turn.FightRound);
        foreach (var unit in rest.BodyAttr.FighterAttr)
        {
            var body = bodies[unit.Id];
            string hp = unit.CurShield > 0 ? $"{unit.CurHp} <color=#329EFA>({unit.CurShield})</color>" : $"{unit.CurHp}";
            bool isReady = unit.CurPower >= body.MaxPower && !mute.Contains(unit.Id);
            yield return Unit(unit.Id, hp, unit.MaxHp, unit.CurPower, isReady, unit.CurAtt, body.ElementType, $"{unit.CurAct}");
        }
        foreach (var buff in rest.AddBuff) yield return Buff($"unit {buff.BaseRecord.Id}", buff.BuffId, buff.BuffCount, buff.BuffTime);
        foreach (var buff in rest.AddBoardBuffs)
        {
            bool isOwn = !enemies.Contains(buff.BaseRecord.Id);
            yield return Buff(Board(isOwn), buff.BuffId, buff.BuffCount, buff.BuffTime);
            foreach (var (element, effect) in MTBuffConfig.Instance.GetBuffConfig(buff.BuffId).pEnchantStoneList)
                yield return Enchantment(isOwn, element, effect);
        }
    }

    static bool BansCasting(int buff) => TableDataManager.GetById<TableMTBuff>(buff).GetspecialEffect((int)E_BuffSpecialEffect.skillCastBanning) > 0;

    // ---- The screen ----

    static IEnumerable<string> Shown()
    {
        yield return Turns(true, Mgr.pHeroTurn);
        yield return Turns(false, Mgr.pEnemyTurn);
        foreach (var card in Mgr.GetAllEntityList().Where(unit => !unit.IsDead()))
        {
            var data = card.GetEntityVo();
            string countdown = card is MTMonsterItem monster ? monster._textAtkRemainTurn.Text : $"{data.pCurAct}";
            bool isReady = card._objFullRage.Active;
            yield return Unit(card.GetSMID(), card._textHP.Text, data.pMaxHP, data.pRage, isReady, data.pAtk, data.pElementID, countdown);
        }
        foreach (var buff in Mgr.pBuffMgr.pAllBuffs)
        {
            string place = buff.pBoardBuff ? Board(buff.pEntityType == E_EntityType.hero) : $"unit {buff.pSelfSMID}";
            yield return Buff(place, buff.pBuffID, buff.pBuffCount, buff.pEternal ? -1 : buff.GetRemainTurn());
        }
        foreach (bool isOwn in (bool[])[true, false])
            for (int element = 1; element < (int)E_ElementTypeID.End; element++)
                foreach (var (index, count) in (Mgr.pBuffMgr.GetStoneEffectList(isOwn, element) ?? []).Index())
                    if (count != 0) yield return Enchantment(isOwn, element, index + 1);
    }

    // ---- Their common words ----

    static string Board(bool isOwn) => isOwn ? "the player's board" : "the enemy's board";
    static string Turns(bool isOwn, int turns) => $"{turns} turns on {Board(isOwn)}";
    static string Enchantment(bool isOwn, int element, int effect) => $"gems of colour {element} on {Board(isOwn)} carry effect {effect}";

    static string Buff(string place, int id, int stacks, long turns) =>
        $"buff {id} ×{stacks} on {place} {(turns < 0 ? "for ever" : $"for {turns} turns")}";

    static string Unit(int id, string hp, long maxHp, int power, bool isReady, long attack, int element, string countdown) =>
        $"unit {id} of colour {element}: HP {hp} of {maxHp}, power {power}{(isReady ? " (ready)" : "")}, attack {attack}, countdown {countdown}";

    // ---- Cards and icons ----

    static IEnumerable<string> CardFaults(MTBasicFightItem card)
    {
        var (data, who) = (card.GetEntityVo(), $"card of unit {card.GetSMID()}");
        float hp = data.pHP / (float)Math.Max(data.pHP + data.pAbsorbShield, data.pMaxHP);
        if (Math.Abs(card._barHp.GetPercentage() - hp) > BarTolerance) yield return $"{who}: HP bar at {card._barHp.GetPercentage()}, not {hp}";
        float power = data.GetRagePercentage();
        if (Math.Abs(card._barRage.pValue - power) > BarTolerance) yield return $"{who}: power bar at {card._barRage.pValue}, not {power}";

        List<MTBuffVo> buffs = [];
        Mgr.pBuffMgr.GetBuffVoListBySMID(card.GetSMID(), false, buffs);
        foreach (string fault in RowFaults(who, card._tsfBuffParent, buffs)) yield return fault;
        foreach (var buff in data.GetBuffs())
            if (buff.pConfig.pTableData.stayEffectID > 0 && !buff.pStayEffectShown) yield return $"{who}: buff {buff.pBuffID} has no glow";
    }

    static IEnumerable<string> BoardRowFaults()
    {
        List<MTBuffVo> buffs = [];
        Mgr.pBuffMgr.GetBuffVoListOnBoard(false, buffs);
        return RowFaults("board", UIManager.Instance.GetUIPage(nameof(MatchThreeUI)).sceneNode.FindDeep("btnBoardBuffList"), buffs);
    }

    static IEnumerable<string> RowFaults(string who, Node row, List<MTBuffVo> buffs)
    {
        var icons = row.GetAllInChildren<MTBuffItem>().Select(icon => $"{icon.GetData()?.pBuffID}{icon._textStack.Text}/{icon._textTurn.Text}");
        var real = buffs.Select(b => $"{b.pBuffID}{(b.pBuffCount > 0 ? $"×{b.pBuffCount}" : "")}/{(b.pEternal ? "" : b.GetRemainTurn())}");
        string shown = string.Join(' ', icons.Order()), expected = string.Join(' ', real.Order());
        if (shown != expected) yield return $"{who}: icons {shown}, not {expected}";
    }
}
