/*
 * Holds one status effect: the server's latest record of it, its master data, and the features,
 * icons and visuals built from them. The constructor fixes what stays the same for the effect's
 * life, while Update and UpdateIsFlash carry later changes into reactive properties that the icons
 * pass on. Its owner calls OnAfterAdd once the effect is listed; OnExecute publishes the visuals
 * of an action and then runs the features.
 */
using Solvane.Quorin.Data.Skill;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>A buff, a debuff, an ailment or a barrier on one member.</summary>
public sealed class StatusEffect : DisposableLogicBase
{
    /// <summary>
    /// Having any one of these makes IsDisableAction true, on which the owner cancels the member's
    /// waiting skill.
    /// </summary>
    private static readonly StatusEffectFeatureType[] disablingFeatures =
        [StatusEffectFeatureType.Stunned, StatusEffectFeatureType.Sleep, StatusEffectFeatureType.DanceTarget, StatusEffectFeatureType.DanceExecutor];

    private readonly ReactiveProperty<bool> isFlash;
    /// <summary>
    /// Keeps nothing back: a request sent before anyone subscribes is lost.
    /// </summary>
    private readonly Subject<(int EffectId, string? TriggerName)> executeEffectRequests = new();
    private StatusEffectResponse response;

    public StatusEffect(BattleMember member, StatusEffectResponse response)
    {
        (Target, this.response) = (member, response);
        Master = StatusEffectMasterCache.ByStatusEffectId[response.StatusEffectId];
        CategoryMaster = StatusEffectCategoryMasterCache.ByCategoryId[Master.StatusEffectCategoryId];
        // Separates an effect without a count from one whose count is zero, since RemainCount is 0
        // in both cases.
        HasCount = response.RemainCount.HasValue;
        RemainCount = new ReactiveProperty<int>(response.RemainCount ?? 0).AddTo(LifetimeDisposables);
        RemainMilliseconds = new ReactiveProperty<int>(response.RemainMilliseconds ?? 0).AddTo(LifetimeDisposables);
        Level = new ReactiveProperty<int>(Master.Level).AddTo(LifetimeDisposables);
        isFlash = new ReactiveProperty<bool>(response.IsFlash).AddTo(LifetimeDisposables);
        // HasFeature reads the response, so that has to be assigned first. The result is fixed
        // here and isn't worked out again in Update.
        IsDisableAction = disablingFeatures.Any(HasFeature);
        // Null if the master names no set, or names one for which the cache has no rows.
        EffectVisual = Master.StatusEffectVisualSetId is { } setId && StatusEffectVisualSetMasterCache.ByStatusEffectVisualSetId.Contains(setId)
            ? new StatusEffectVisualSet(StatusEffectVisualSetMasterCache.ByStatusEffectVisualSetId[setId])
            : null;
        StatusEffectIcons = Master.IconAssetId is { } iconId ? [.. StatusEffectIconAssetMasterCache.GetIcon(iconId).Select(icon => new StatusEffectIcon(this, icon))] : [];
        // Created last, because each feature is handed this object and may read the properties set
        // above.
        Features = [.. response.Features.Select(feature => StatusEffectFeatureFactory.Create(this, feature))];
    }

    public BattleMember Target { get; }

    /// <summary>Tells this one from others of its kind.</summary>
    public int HistoryId => response.HistoryId;

    public int StatusEffectId => response.StatusEffectId;

    public StatusEffectMasterResponse Master { get; }

    public StatusEffectCategoryMasterResponse CategoryMaster { get; }

    public StatusEffectViewType ViewType => CategoryMaster.ViewType;

    public bool IsStatusAilment => CategoryMaster.StatusEffectFlags.HasFlag(StatusEffectFlags.Ailment);

    /// <summary>
    /// Told by its id, not by a feature or a flag.
    /// </summary>
    public bool IsResurrectionBuff => StatusEffectId is 9001010 or 9001020;

    public bool IsDisableAction { get; }

    public bool HasCount { get; }

    public ReactiveProperty<int> RemainCount { get; }

    /// <summary>As it was when the effect came.</summary>
    public ReactiveProperty<int> RemainMilliseconds { get; }

    public ReactiveProperty<int> Level { get; }

    /// <summary>About to run out.</summary>
    public IReadOnlyReactiveProperty<bool> IsFlash => isFlash;

    public int? VisualEffectId => Master.VisualEffectId;

    public StatusEffectVisualSet? EffectVisual { get; }

    public StatusEffectIcon[] StatusEffectIcons { get; }

    public StatusEffectFeature[] Features { get; }

    public IObservable<(int EffectId, string? TriggerName)> OnExecuteEffectRequested() => executeEffectRequests;

    /// <summary>Asked for so often that it must not allocate.</summary>
    public bool HasFeature(StatusEffectFeatureType type)
    {
        foreach (var feature in response.Features)
        {
            if (feature.FeatureType == type)
            {
                return true;
            }
        }

        return false;
    }

    public void Update(StatusEffectResponse newState)
    {
        // Replaced before the count is set, so that subscribers to RemainCount who call HasFeature
        // see the new record. Features, HasCount and IsDisableAction stay as built, and the flash
        // state has its own update.
        response = newState;
        RemainCount.Value = newState.RemainCount ?? 0;
    }

    public void UpdateIsFlash(bool isFlash) => this.isFlash.Value = isFlash;

    public void OnAfterAdd() => Array.ForEach(Features, static feature => feature.OnAfterAdd());

    public void OnExecute()
    {
        // Without a visual set the loop is skipped, but the features still run.
        foreach (var effect in EffectVisual?.GetVisualEffectOnExecution() ?? [])
        {
            executeEffectRequests.OnNext(effect);
        }

        Array.ForEach(Features, static feature => feature.OnExecute());
    }

    protected override void Dispose(bool disposing)
    {
        Array.ForEach(Features, static feature => feature.Dispose());
        // Completing the stream lets those who merged several effects' requests let go of this
        // one.
        executeEffectRequests.OnCompleted();
        base.Dispose(disposing);
    }
}
