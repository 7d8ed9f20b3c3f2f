using Solvane.Quorin.Areas.Battle.Scripts.Message;

namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>The bubble of an enemy. A new line takes the place of the last, and gets its full time.</summary>
public sealed class EnemyMessagePresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<BattleMessage?>>
{
    [Stored]
    private SpeechBubble _serif = null!;

    [Stored]
    private float _duration = 2;

    public override void Initialize(IReadOnlyReactiveProperty<BattleMessage?> lines, SceneSharedParameters sceneShared) => lines
        .Where(static line => line?.Message.Length > 0)
        .Do(line => _serif.Open(line!.Message))
        .Throttle(_duration)
        .Subscribe(_ => _serif.Close()).AddTo(LifetimeDisposables);
}
