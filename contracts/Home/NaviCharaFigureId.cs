namespace Solvane.Share.Enums;

/// <summary>Who greets the player on a screen.</summary>
public enum NaviCharaFigureId
{
    Shop = 1,
    Bazaar = 2,
    Colosseum = 3,
    LoginBonus = 4,
    Default = 10100,
}
