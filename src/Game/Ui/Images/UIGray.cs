namespace Yunfan.Game;
