namespace Yunfan.Game;

/// <summary>Tells the server which parts of the game players use, and how far they get in the guides.</summary>
public class ReportSystem : Proxy<ReportSystem>
{
    const string Title = "各系统玩家参与概况";

    public override void OnInit()
    {
        UIManager.Instance.onPageOpenEvent += OpenPage;
        Handle<sm_report_system_use_info>(GAME.G_SMReportSystemUseInfo, static answer => LogAnswer(answer.Code, answer.Msg), Title);
        Handle<sm_report_novice_guide_info>(GAME.G_SMReportNoviceGuideInfo, static answer => LogAnswer(answer.Code, answer.Msg), Title);
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        UIManager.Instance.onPageOpenEvent -= OpenPage;
    }

    static void LogAnswer(int code, string text) => ZOLogger.Log(E_ZOLogType.reportSystem, "code={0}, msg={1}", code, text);

    void OpenPage(UIPage page)
    {
        if (page.table.reportID > 0) SendUseSysReport(page.table.reportID);
    }

    public void SendUseSysReport(int systemId)
    {
        ZOLogger.Log(E_ZOLogType.reportSystem, "发送米洛系统统计：{0}", systemId);
        Send(GAME.G_CMReportSystemUseInfo, new cm_report_system_use_info { SystemId = systemId });
    }

    public void SendNoviceGuide(int guideId, string guideName, bool passed)
    {
        Send(GAME.G_CMReportNoviceGuideInfo,
            new cm_report_novice_guide_info { GuideId = guideId, GuideName = guideName, IsPass = passed });
        ZOLogger.Log(E_ZOLogType.reportSystem, "引导数据上报：引导ID：{0}, 引导名字【{1}】， {2}", guideId, guideName, passed ? "已完成" : "未完成");
    }
}
