namespace Yunfan.Game;

public class DebugPointMgr : Singleton_Object<DebugPointMgr>
{
    public enum E_Point { LoadFristSceneEnd = 104001 }

    public void Point(int pointType) { }
}
