namespace Yunfan.Game;

public class PrefsManager : Manager<PrefsManager>;
