namespace Yunfan.Game;

public enum NetStatus
{
    NETSTATUS_INIT = 0,
    NETSTATUS_SOCKCONNECTING = 1,
    NETSTATUS_CONNECTED = 2,
    NETSTATUS_ERROR = 3,
    NETSTATUS_CLOSED = 4,
}
