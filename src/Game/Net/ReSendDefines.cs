namespace Yunfan.Game;

public static class ReSendDefines
{
    public enum E_ID { none = 0, MatchThree = 1 }

    public enum E_ResendState { none = 0, running = 1, done = 2 }
}
