namespace Solvane.Quorin.Core.Enums;

/// <summary>What an avatar says in battle.</summary>
public enum BattleAvatarMessageType
{
    NormalChat,
    AutoSerif,
    Stamp,
}

public static class BattleAvatarMessageTypeExtensions
{
    /// <summary>A message takes the place of one that isn't more important.</summary>
    public static int GetPriorty(this BattleAvatarMessageType newValue) => newValue == BattleAvatarMessageType.AutoSerif ? 10 : 20;
}
