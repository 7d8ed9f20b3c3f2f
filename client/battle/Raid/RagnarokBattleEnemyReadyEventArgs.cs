namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

/// <summary>The next wave's enemies are there, and the views may show them.</summary>
public sealed record RagnarokBattleEnemyReadyEventArgs;
