namespace Yunfan.Game;

public class UIPage;
