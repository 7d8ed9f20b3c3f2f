/*
 * Maps each action-state enum value to the ActionStateAttribute declared on its enum member, which
 * holds its animation names and flags. Reflection runs once, when the static fields are
 * initialised, and fills one dictionary per enum; the extension methods then look values up
 * through Info. The state arrays are built separately and leave out Other, while the dictionaries
 * keep it.
 */
using System.Reflection;

namespace Solvane.Share.Enums;

/// <summary>The animation states behind the action states of avatars and enemies.</summary>
public static class SpineActionState
{
    public static readonly AvatarActionState[] AvatarActionStates = StatesBut(AvatarActionState.Other);
    public static readonly Dictionary<AvatarActionState, ActionStateAttribute?> AvaterActionStateInfos = Infos<AvatarActionState>();

    public static readonly UniqueAvatarActionState[] UniqueAvatarActionStates = StatesBut(UniqueAvatarActionState.Other);
    public static readonly Dictionary<UniqueAvatarActionState, ActionStateAttribute?> UniqueAvaterActionStateInfos = Infos<UniqueAvatarActionState>();

    public static readonly EnemyActionState[] EnemyActionStates = StatesBut(EnemyActionState.Other);
    public static readonly Dictionary<EnemyActionState, ActionStateAttribute?> EnemyAvtionStateInfos = Infos<EnemyActionState>();

    public static string StateName(this AvatarActionState value) => Info(AvaterActionStateInfos, value).StateName;

    public static string StateName(this UniqueAvatarActionState value) => Info(UniqueAvaterActionStateInfos, value).StateName;

    public static string StateName(this EnemyActionState value) => Info(EnemyAvtionStateInfos, value).StateName;

    public static bool IsDefault(this AvatarActionState value) => Info(AvaterActionStateInfos, value).IsDefault;

    public static bool IsDefault(this UniqueAvatarActionState value) => Info(UniqueAvaterActionStateInfos, value).IsDefault;

    public static bool IsDefault(this EnemyActionState value) => Info(EnemyAvtionStateInfos, value).IsDefault;

    /// <summary>The state that plays around the main one, if any.</summary>
    public static string? OptionStateName(this AvatarActionState value) => Info(AvaterActionStateInfos, value).OptionStateName;

    public static string? OptionStateName(this UniqueAvatarActionState value) => Info(UniqueAvaterActionStateInfos, value).OptionStateName;

    /// <summary>
    /// A state without the attribute throws here instead of giving false.
    /// </summary>
    public static bool IsEmotion(this AvatarActionState value) => value.EmotionId() is not null;

    public static int? EmotionId(this AvatarActionState value) => Info(AvaterActionStateInfos, value).EmotionId;

    /// <summary>
    /// Tells two failures apart: a number cast to the enum with no matching member throws
    /// ArgumentOutOfRangeException, while a member without the attribute is stored as null and
    /// throws ArgumentException, on lookup rather than at type load.
    /// </summary>
    private static ActionStateAttribute Info<T>(Dictionary<T, ActionStateAttribute?> infos, T value)
        where T : struct, Enum =>
        infos.TryGetValue(value, out var info)
            ? info ?? throw new ArgumentException("ActionStateAttributeが設定されていない")
            : throw new ArgumentOutOfRangeException(nameof(value), value, null);

    /// <summary>
    /// Sorts by numeric value, so the array does not follow declaration order.
    /// </summary>
    private static T[] StatesBut<T>(T other)
        where T : struct, Enum => [.. Enum.GetValues<T>().Where(state => !state.Equals(other)).Order()];

    /// <summary>
    /// The Static flag leaves out the enum's instance value field. Two members sharing one number
    /// would make ToDictionary throw on the duplicate key, and the type would fail to initialise.
    /// </summary>
    private static Dictionary<T, ActionStateAttribute?> Infos<T>()
        where T : struct, Enum => typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(member => (T)member.GetValue(null)!, member => member.GetCustomAttribute<ActionStateAttribute>());
}
