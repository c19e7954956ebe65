namespace Yunfan.Game;

// The rain of diamonds: one falls on every square, and the figure runs a lap to gather them. The camera turns with what happens.
public partial class RichManUI
{
    const float PavingTime = 3, LapTime = 3.6f;

    void OnGoldEvent(RichManEventDataVo rain)
    {
        HoldBoard(true);
        // Once around, from the square after the figure's to its own.
        List<GridPathCtrl> lap = [.. _paths.Skip(_pathIndex + 1), .. _paths.Take(_pathIndex + 1)];
        var paving = GetSequence().Append(_camera.GoldEventTemp());
        foreach (var square in lap)
            paving.Then(() =>
            {
                square.PutCoin();
                _camera.Watch(square.Pos);
            }).Wait(PavingTime / lap.Count);
        paving.Wait(.5f).Then(() => Gather(rain, new(lap)));
    }

    void Gather(RichManEventDataVo rain, Queue<GridPathCtrl> lap)
    {
        if (!lap.TryDequeue(out var square))
        {
            _richManRole.State = RichManRoleState.IDLE;
            GetSequence().Append(_camera.UseSign()).Then(() => EndRain(rain));
            return;
        }
        _richManRole.State = RichManRoleState.RUN;
        _camera.Watch(square.Pos);
        GetSequence().Append(MoveTo(square, LapTime / _paths.Count)).Then(() =>
        {
            square.TakeCoin();
            UIItemFlyManager.AddMoney(MONEY_TYPE.Gold, .5f, rain.datas[0] / _paths.Count, gainPlace);
            UIItemFlyManager.FlyMoney(MONEY_TYPE.Gold, 1, 1, board.RolePiece.OnPage);
            Gather(rain, lap);
        });
    }

    void EndRain(RichManEventDataVo rain)
    {
        HoldBoard(false);
        RichManSystem.Instance.SendOprEvent(rain.event_id, 0);
        Model.eventList.Remove(rain);
    }

    void HoldBoard(bool held)
    {
        Model.EventActivatIng = held;
        ShowButtons(!held);
        foreach (var square in _paths) square.ShowMarker(!held);
    }
}
