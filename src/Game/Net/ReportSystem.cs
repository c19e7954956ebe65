using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Tells the server which parts of the game players use, and how far they get in the guides.</summary>
public class ReportSystem : Proxy<ReportSystem>
{
    public override void OnInit()
    {
        base.OnInit();
        UIManager.Instance.onPageOpenEvent += OpenPage;
        var protocol = ProtocolHandler.GetInstance();
        protocol.SetCallback(GAME.G_SMReportSystemUseInfo, this, sm_report_system_use_info.Parser, "各系统玩家参与概况");
        protocol.SetCallback(GAME.G_SMReportNoviceGuideInfo, this, sm_report_novice_guide_info.Parser, "各系统玩家参与概况");
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        ProtocolHandler.GetInstance().RemoveCallback(GAME.G_SMReportSystemUseInfo);
        ProtocolHandler.GetInstance().RemoveCallback(GAME.G_SMReportNoviceGuideInfo);
    }

    public override void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        if (data_ is sm_report_system_use_info use) LogAnswer(use.Code, use.Msg);
        else if (data_ is sm_report_novice_guide_info guide) LogAnswer(guide.Code, guide.Msg);
    }

    static void LogAnswer(int code, string text) => ZOLogger.Log(E_ZOLogType.reportSystem, "code={0}, msg={1}", code, text);

    void OpenPage(UIPage page)
    {
        if (page.table.reportID > 0) SendUseSysReport(page.table.reportID);
    }

    public void SendUseSysReport(int systemId)
    {
        ZOLogger.Log(E_ZOLogType.reportSystem, "发送米洛系统统计：{0}", systemId);
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMReportSystemUseInfo, new cm_report_system_use_info { SystemId = systemId });
    }

    public void SendNoviceGuide(int guideId, string guideName, bool passed)
    {
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMReportNoviceGuideInfo,
            new cm_report_novice_guide_info { GuideId = guideId, GuideName = guideName, IsPass = passed });
        ZOLogger.Log(E_ZOLogType.reportSystem, "引导数据上报：引导ID：{0}, 引导名字【{1}】， {2}", guideId, guideName, passed ? "已完成" : "未完成");
    }
}
