namespace Yunfan.Game;

/// <summary>Chooses the hero team that the player brings into his mass attack.</summary>
public class NWorldFarmWarMassInfo_TeamSetUI : UIPageRelateView<TeamChoiceView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.picker.Open(Save, team: 0, hidesBusy: false);
    }

    void Save()
    {
        if (view.picker.Team < 0) TipsUIManager.Instance.Show("请选择正确的出战队伍");
        else if (view.picker.Heroes.TrueForAll(static hero => hero == null)) TipsUIManager.Instance.Show("出阵勇士不能为空");
        else
        {
            NWorldSystem.Instance.cm_camp_mass_change_waiter(view.picker.Heroes);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
