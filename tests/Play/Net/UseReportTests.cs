using Google.Protobuf;

namespace Yunfan.Tests;

public sealed class UseReportTests : PlayTest
{
    [Fact]
    public void The_server_hears_each_time_that_one_of_the_counted_pages_opens()
    {
        game.EnterCity();
        var answers = new Answers();
        ProtocolHandler.GetInstance().RemoveCallback(GAME.G_SMReportSystemUseInfo);
        ProtocolHandler.GetInstance().SetCallback(GAME.G_SMReportSystemUseInfo, answers, sm_report_system_use_info.Parser, "");
        game.Do("open BagUI\nsleep 1\nopen AchievementUI\nsleep 1\nopen MailUI\nsleep 1");
        Assert.Equal(2, answers.Count);
    }

    sealed class Answers : IMsgCallback
    {
        public int Count;
        public void OnRecvMsg(GAME cmd_, IMessage data_) => Count++;
    }
}
