namespace Yunfan.Game;

/// <summary>The game stages. Exactly one is current.</summary>
public enum EGameState
{
    Login = 0,
    SelectServer = 1,
    MainCity = 2,
    Person = 3,
    MatchThree = 4,
    Chapter = 5,
    EnterRichMan = 6,
    DrawCard = 7,
    RogerLikeMap = 8,
    FuBen = 9,
    Camp = 10,
}
