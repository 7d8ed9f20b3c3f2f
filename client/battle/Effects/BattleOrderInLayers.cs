namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The sorting orders of a battlefield, from the back to the front.</summary>
public static class BattleOrderInLayers
{
    public const int Background = 0;
    public const int BackFieldEffects = 1000;
    public const int Avatars = 2000;
    public const int FrontFieldEffects = 3000;
    public const int Near = 4000;
    public const int FrontFieldEffectsNear = 5000;
    public const int BackScreenEffects = 7000;
    public const int FrontScreenEffects = 8000;
}
