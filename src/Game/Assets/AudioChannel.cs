namespace Yunfan.Game;

public class AudioChannel : Component;
