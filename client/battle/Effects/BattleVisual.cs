/*
 * Keeps what a battle shows: the timelines now playing, the visibility flags and the way to the
 * pooled effects and characters. Views watch the reactive properties and collections, while
 * callers borrow objects through the Get methods. Requests to fill a pool go through one queue;
 * shrinking and dropping act at once. When members leave, their resources are compared with those
 * of the members who stay, and the outcome goes through the same request methods. After disposal,
 * any use of the pools throws.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Data.Effect;
using Solvane.Quorin.Features.Cache;
using Solvane.Quorin.Features.Spectacle;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The pools that a battle's scene brings along.</summary>
public interface IBattleObjectReference
{
    EffectPool EffectPool { get; }

    SpectaclePool SpectaclePool { get; }

    FireSupportSkillsPool FireSupportSkillsPool { get; }
}

public abstract class BattleObjectReferences : ScriptComponent, IBattleObjectReference
{
    [Stored]
    public EffectPool EffectPool { get; private set; } = null!;

    [Stored]
    public SpectaclePool SpectaclePool { get; private set; } = null!;

    [Stored]
    public FireSupportSkillsPool FireSupportSkillsPool { get; private set; } = null!;
}

/// <summary>Stands between a battle and its views: the model asks here for what is to be shown, and the views hear of it.</summary>
public abstract partial class BattleVisual : DisposableLogicBase
{
    private readonly BattleField battle;
    private readonly ContinuousObservableQueue<Unit> preloads = new();
    private readonly ReactiveCollection<EffectTimeline> playingTimelines = [];
    private readonly Subject<Unit> resets = new();
    private IBattleObjectReference? objectReferences;

    protected BattleVisual(BattleField field, IBattleObjectReference objectReference)
    {
        (battle, objectReferences) = (field, objectReference);
        // The current count is sent on subscribing, so the property starts as false for the empty
        // list instead of waiting for the first timeline.
        HasPlayingTimeline = playingTimelines.ObserveCountChanged(notifyCurrentCount: true)
            .Select(static count => count > 0)
            .ToReadOnlyReactiveProperty()
            .AddTo(LifetimeDisposables);
    }

    public abstract IReadOnlyReactiveProperty<bool> ShowFieldUI { get; }

    public abstract IReadOnlyReactiveProperty<bool> ShowCommandPanelOverlay { get; }

    public ReactiveProperty<bool> ShowPauseMenuInSpectacle { get; } = new(true);

    public ReactiveProperty<bool> IsMenuVisible { get; } = new(false);

    /// <summary>Off while a great skill is seen through a camera of its own.</summary>
    public ReactiveProperty<bool> IsFieldCameraActive { get; } = new(true);

    public IReadOnlyReactiveCollection<EffectTimeline> PlayingTimelines => playingTimelines;

    public IReadOnlyReactiveProperty<bool> HasPlayingTimeline { get; }

    public IObservable<Unit> OnResetPlayingTimelineAsObservable => resets;

    /// <summary>
    /// Pool access goes through here, so that a call after Dispose fails with a clear exception and
    /// not with a null reference.
    /// </summary>
    private IBattleObjectReference Pools => objectReferences ?? throw new ObjectDisposedException(GetType().Name);

    public void ExecuteTimeline(EffectTimeline timeline)
    {
        // Added before the end is listened for, so that a timeline which ends at once is still
        // found and removed.
        playingTimelines.Add(timeline);
        timeline.OnEndAsObservable().Subscribe(_ => playingTimelines.Remove(timeline));
    }

    /// <summary>Breaks off all that plays.</summary>
    public void ResetPlayingTimeline()
    {
        // Listeners are told first, while the list still holds what was playing. A timeline that
        // reports its end after the clearing does no harm, as removing an absent item changes
        // nothing.
        resets.OnNext(Unit.Default);
        playingTimelines.Clear();
    }

    /// <summary>Lends an effect. It goes back when it ends, or earlier when its wrapper is disposed.</summary>
    public virtual IObservable<EffectWrapper> GetEffect(QuorinDynamicAsset<SceneObject> asset, bool setLayerToField = true) =>
        Pools.EffectPool.GetOrAddEntry(asset).GetPooledObject().Select(lent =>
        {
            var effect = new EffectWrapper(lent);
            // This is what sends the effect back at its end; a caller disposes the wrapper only to
            // cut it short.
            effect.Value.EndAsync().Subscribe(_ => effect.Dispose());
            if (setLayerToField)
            {
                effect.Value.SetLayer((int)Layer.Field);
            }

            return effect;
        });

    /// <summary>
    /// Unlike GetEffect, nothing here returns the figure by itself: whoever takes it must call
    /// ReturnToPool.
    /// </summary>
    public virtual IObservable<PooledObject<SpectacleCharacter>> GerSpectacleCharacter(int characterId) => Pools.SpectaclePool.Lease(characterId);

    public IObservable<PooledObject<FireSupportSkillsPresenter>> GetFireSupportSkills() => Pools.FireSupportSkillsPool.SkillsPool.GetPooledObject();

    public IObservable<PooledObject<FireSupportSkillItemPresenter>> GetFireSupportSkillItem() => Pools.FireSupportSkillsPool.ItemPool.GetPooledObject();

    public virtual void RequestEffectPoolOperation(EffectPoolRequestParameters parameters)
    {
        switch (parameters.RequestType)
        {
            case BattleEffectPoolRequestType.Preload:
                var entry = Pools.EffectPool.GetOrAddEntry(parameters.Asset);
                // The size is read when the queue runs the step, not when the request is made, so
                // growth in the meantime counts. With PoolSize 4 by then and Count 2, it asks for
                // 6.
                Preload(() => entry.Preload(entry.PoolSize + parameters.Count, 1, 1));
                break;
            case BattleEffectPoolRequestType.Reduce:
                Pools.EffectPool.ReducePooledObject(parameters.Asset, parameters.Count);
                break;
            case BattleEffectPoolRequestType.Dispose:
                Pools.EffectPool.DisposeEntry(parameters.Asset);
                break;
        }
    }

    /// <summary>
    /// A pool of figures is either filled or dropped: every type other than Preload, Reduce
    /// included, disposes the entry.
    /// </summary>
    public virtual void RequestSpectaclePoolOperation(BattleEffectPoolRequestType requestType, int characterId)
    {
        if (requestType == BattleEffectPoolRequestType.Preload)
        {
            // Borrowing a figure and giving it straight back makes the pool create it ahead of
            // time. The borrowing goes through the virtual method, so an override takes part in it
            // too.
            Preload(() => GerSpectacleCharacter(characterId).Do(static figure => figure.ReturnToPool()).ToUnit());
        }
        else
        {
            Pools.SpectaclePool.DisposeEntry(characterId);
        }
    }

    public void DisposeUnnecessarySpectaclePools(HashSet<int> remainCharacterIds) => Pools.SpectaclePool.DisposeUnnecessaryEntries(remainCharacterIds);

    public void ReleasePooledResources<TMember>(Party<TMember> removeTarget)
        where TMember : BattleMember => ReleasePooledResourcesCore([.. removeTarget.Members]);

    public void ReleasePooledResources(BattleMember removeTarget) => ReleasePooledResourcesCore([removeTarget]);

    protected override void Dispose(bool disposing)
    {
        // The base goes first, while the pools are still within reach; after the next line Pools
        // throws.
        base.Dispose(disposing);
        objectReferences = null;
    }

    /// <summary>
    /// Takes a function and not a running observable, so the work begins only when the queue calls
    /// for it.
    /// </summary>
    private void Preload(Func<IObservable<Unit>> step) => preloads.ReserveAsync(step).Subscribe().AddTo(LifetimeDisposables);

    /// <summary>Lets go of what only those who leave have needed.</summary>
    private void ReleasePooledResourcesCore(BattleMember[] leaving)
    {
        // Those who leave are taken out by id, so the result is the same whether or not the battle
        // has already removed them.
        var staying = battle.AllMembers().ExceptBy(leaving.Select(static member => member.Id), static member => member.Id).ToList();
        // Ids without a row in the master are dropped here because ById looks them up directly. An
        // id shared by several who leave is handled once.
        foreach (var id in leaving.SelectMany(static member => member.VisualEffectIds).Distinct().Where(VisualEffectAssetMasterCache.ByEffectId.ContainsKey))
        {
            // If those who leave use effects 5 and 7 and someone who stays uses 7, the pool of 5
            // is disposed and that of 7 shrinks by 1.
            RequestEffectPoolOperation(staying.Exists(member => member.VisualEffectIds.Contains(id))
                ? new(BattleEffectPoolRequestType.Reduce, BattleEffectAssets.ById(id), 1)
                : new(BattleEffectPoolRequestType.Dispose, BattleEffectAssets.ById(id), 0));
        }

        // Figures are not counted: a pool goes only when no one who stays names the character.
        foreach (var id in leaving.SelectMany(static member => member.SpectacleCharacterIds).Except(staying.SelectMany(static member => member.SpectacleCharacterIds)))
        {
            RequestSpectaclePoolOperation(BattleEffectPoolRequestType.Dispose, id);
        }
    }
}
