namespace Yunfan.Game;

public class StoryConfig : Proxy<StoryConfig>;
