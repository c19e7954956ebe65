namespace Yunfan.Server;

/// <summary>Gifts for codes, and for those who support the game.</summary>
static class GiftCommands
{
    [Command(GAME.G_CMSerialNumber)]
    static sm_serial_number Redeem(Player player, cm_serial_number request)
    {
        var code = request.NumberInfo.Trim().ToUpperInvariant();
        if (!player.Realm.Options.GiftCodes.TryGetValue(code, out var gifts)) return new() { Result = SERIAL.None };
        if (!player.State.UsedCodes.Add(code)) return new() { Result = SERIAL.Used };
        var items = ItemList.Parse(gifts);
        player.Give(items);
        return new() { NumberInfo = code, Objects = { Message(items) } };
    }

    /// <summary>The captain's page has a button for promotion codes while there are any.</summary>
    [On(Moment.Enter)]
    static void TellOfPromotion(Player player) =>
        player.Push(GAME.G_SMSerialList, new sm_serial_list { IsOpenMireloUniState = player.Realm.Options.PromotionCodes.Count > 0 });

    [Command(GAME.G_CMSerialUniMireloGetReward)]
    static sm_serial_uniMirelo_get_reward RedeemPromotion(Player player, cm_serial_uniMirelo_get_reward request)
    {
        var answer = new sm_serial_uniMirelo_get_reward { SerialNumber = request.SerialNumber, ErrorCode = Mirelo_Uni.StateCanUse };
        var (code, codes) = (request.SerialNumber.Trim().ToUpperInvariant(), player.Realm.Options.PromotionCodes);
        if (codes.Count == 0) answer.ErrorCode = Mirelo_Uni.StateNoActivity;
        else if (!codes.TryGetValue(code, out var gifts)) answer.ErrorStr = "推广码不正确";
        else if (!player.State.UsedCodes.Add(code)) answer.ErrorCode = Mirelo_Uni.StateHadReward;
        else
        {
            var items = ItemList.Parse(gifts);
            player.Give(items);
            answer.Items.AddRange(Message(items));
        }
        return answer;
    }

    static IEnumerable<serial_object> Message(IEnumerable<(int Item, long Count)> items) =>
        items.Select(i => new serial_object { Itemid = i.Item, Num = (int)i.Count });

    [On(Moment.Enter, Phase.Vip), On(Moment.Return, Phase.Vip)]
    public static void PushVip(this Player player)
    {
        var state = player.State;
        player.Push(GAME.G_SMVipOnlineInfo, new sm_vip_info { Level = state.VipLevel, LevelFlag = state.VipGifts, TotalRecharge = state.Recharged });
    }

    [Command(GAME.G_CMVipGetLevelReward)]
    static sm_vip_get_level_reward TakeVipGift(Player player, cm_vip_get_level_reward request)
    {
        var state = player.State;
        int bit = request.Level is > 0 and < 32 ? 1 << (request.Level - 1) : 0;
        if (bit == 0 || request.Level > state.VipLevel || (state.VipGifts & bit) != 0
            || TableDataManager.GetById<TableActivityVIPLevel>(request.Level, false) is not { } row)
            throw player.Refuse("该礼包无法领取");
        state.VipGifts |= bit;
        var items = ItemList.Parse(row.LimitGift);
        player.Give(items);
        var gifts = items.Select(i => new vip_item { ItemId = i.Item, Num = (int)i.Count });
        return new() { Level = state.VipLevel, LevelFlag = state.VipGifts, Items = { gifts } };
    }
}
