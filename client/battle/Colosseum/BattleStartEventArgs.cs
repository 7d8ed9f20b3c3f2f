namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum.BrokerEvents;

/// <summary>The opening of a battle is due.</summary>
public sealed record BattleStartEventArgs;
