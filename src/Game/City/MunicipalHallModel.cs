namespace Yunfan.Game;

public class MunicipalHallModel : Proxy<MunicipalHallModel>
{
    /// <summary>The bonus of a department in percent.</summary>
    public long GetBuildBouns(int municipalId) =>
        UserDataModel.Instance.ServerHighData.DepeartmentRate.LastOrDefault(d => d.DepeartmentId == municipalId)?.Rate ?? 0;
}
