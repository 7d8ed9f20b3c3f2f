using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>A card of stamps.</summary>
/// <param name="StampNum">How many stamps are on it.</param>
/// <param name="IsStampedNow">The last of them is pressed before the player's eyes.</param>
public sealed record GuildBattleLoginStampModel(GuildBattleLoginStampResponse StampInfo, int StampNum, bool IsStampedNow);
