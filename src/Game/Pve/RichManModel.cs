namespace Yunfan.Game;

public class RichManModel : Proxy<RichManModel>;
