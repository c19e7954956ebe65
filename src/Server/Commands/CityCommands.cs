using Google.Protobuf;

namespace Yunfan.Server;

static class CityCommands
{
    const int CityHall = 201, FirstGrids = 24;

    [On(Moment.Enter, order: 60)]
    static void PushCity(Player player) => player.Push(GAME.G_SMBuildListInfo, new sm_build_list_info
    {
        BuildList = { new build_data { BuildObjId = 1, BuidlId = CityHall, Level = 1, GridIndex = 0 } },
        GridNum = FirstGrids,
        RoadList = ByteString.CopyFrom(new byte[FirstGrids]),
    });
}
