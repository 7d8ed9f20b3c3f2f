namespace Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;

public sealed record WaveStartEventArgs(QuestBattleWave Wave);

public sealed record WaveTransitionEventArgs((QuestBattleWave Previous, QuestBattleWave Current) WavePair);

/// <summary>The enemies who make an entrance of their own come now.</summary>
public sealed record EnemyReadyEventArgs(QuestBattleWave CurrentWave);

public sealed record SummonEnemyEventArgs(Enemy Enemy);

/// <param name="OldPlayer">The member of the party with the newcomer's id.</param>
public sealed record FriendlyJoinEventArgs(Player OldPlayer);

public sealed record GameClearEventArgs;

public sealed record GameOverEventArgs(BattleLeaveReason Reason);
