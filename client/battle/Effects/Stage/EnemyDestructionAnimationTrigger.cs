namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Hands on the moments that the clip of an enemy's end calls.</summary>
public sealed class EnemyDestructionAnimationTrigger : TalmetBehaviour
{
    private readonly Subject<Unit> vanishes = new();
    private readonly Subject<Unit> chainFinishes = new();

    public IObservable<Unit> InvisibleEnemyAsObservable => vanishes;

    public IObservable<Unit> PlayChainFinishEffectAsObservable => chainFinishes;

    public void InvisibleEnemy() => vanishes.OnNext(Unit.Default);

    public void PlayChainFinishEffect() => chainFinishes.OnNext(Unit.Default);
}
