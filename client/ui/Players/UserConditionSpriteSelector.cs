namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The pictures by which players tell how they feel and what they are up to.</summary>
public class UserConditionSpriteSelector : ScriptComponent
{
    public Sprite Baloon_Quest = null!;
    public Sprite Baloon_Event = null!;
    public Sprite Baloon_GuildBattle = null!;
    public Sprite Baloon_Sleepy = null!;
    public Sprite Baloon_Beginner = null!;
    public Sprite Baloon_Solo = null!;
    public Sprite Baloon_Colosseum = null!;
    public Sprite Baloon_Accessory = null!;
    public Sprite Baloon_Seat = null!;
    public Sprite Baloon_Talk = null!;

    public Sprite Icon_Quest = null!;
    public Sprite Icon_Event = null!;
    public Sprite Icon_GuildBattle = null!;
    public Sprite Icon_Sleepy = null!;
    public Sprite Icon_Beginner = null!;
    public Sprite Icon_Solo = null!;
    public Sprite Icon_Colosseum = null!;
    public Sprite Icon_Accessory = null!;
    public Sprite Icon_Seat = null!;
    public Sprite Icon_Talk = null!;

    public Sprite Baloon_Large_Quest = null!;
    public Sprite Baloon_Large_Event = null!;
    public Sprite Baloon_Large_GuildBattle = null!;
    public Sprite Baloon_Large_Sleepy = null!;
    public Sprite Baloon_Large_Beginner = null!;
    public Sprite Baloon_Large_Solo = null!;
    public Sprite Baloon_Large_Colosseum = null!;
    public Sprite Baloon_Large_Accessory = null!;
    public Sprite Baloon_Large_Seat = null!;
    public Sprite Baloon_Large_Talk = null!;

    /// <summary>For players who tell nothing.</summary>
    public Sprite IconBack_OnlineStatus = null!;
    public Sprite Icon_Ban = null!;

    public IReadOnlyDictionary<FeelingType, Sprite> Baloons => field ??= ByFeeling(
        Baloon_Quest, Baloon_Event, Baloon_GuildBattle, Baloon_Sleepy, Baloon_Beginner, Baloon_Solo, Baloon_Colosseum,
        Baloon_Accessory, Baloon_Seat, Baloon_Talk);

    public IReadOnlyDictionary<FeelingType, Sprite> Icons => field ??= ByFeeling(
        Icon_Quest, Icon_Event, Icon_GuildBattle, Icon_Sleepy, Icon_Beginner, Icon_Solo, Icon_Colosseum, Icon_Accessory,
        Icon_Seat, Icon_Talk);

    public IReadOnlyDictionary<FeelingType, Sprite> BaloonLarges => field ??= ByFeeling(
        Baloon_Large_Quest, Baloon_Large_Event, Baloon_Large_GuildBattle, Baloon_Large_Sleepy, Baloon_Large_Beginner,
        Baloon_Large_Solo, Baloon_Large_Colosseum, Baloon_Large_Accessory, Baloon_Large_Seat, Baloon_Large_Talk);

    /// <param name="sprites">One for each feeling, in their order.</param>
    private static Dictionary<FeelingType, Sprite> ByFeeling(params Sprite[] sprites) =>
        sprites.Index().ToDictionary(static entry => (FeelingType)(entry.Index + 1), static entry => entry.Item);
}
