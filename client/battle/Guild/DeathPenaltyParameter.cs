namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>What a fall gives to the other guild.</summary>
public sealed record DeathPenaltyParameter(int DeadMemberId, long EnemyGetGp);
