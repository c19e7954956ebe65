namespace Yunfan.Game;

public static class OperationXmlConfig
{
    public static void Load(int operationType) { }
}
