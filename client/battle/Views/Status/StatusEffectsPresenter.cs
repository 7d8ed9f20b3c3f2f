/*
 * Keeps a row of icons in step with a reactive collection of status effects, and shows one barrier
 * effect through the same row. Adds, removals and resets change the sorted icon list, and each
 * change ends in Arrange, which sets positions and visibility. When there are more icons than
 * places, OnUpdate calls Arrange again as soon as the turn changes. The barrier presenter feeds a
 * collection of its own, holding at most one effect, into the row and writes that effect's
 * remaining count beside it.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A row of status effects, the shortest first. It has four places; if there are more icons, they take turns in the last.</summary>
public sealed class StatusEffectsPresenter : SolvanePresenterBase<IReadOnlyReactiveCollection<StatusEffect>>
{
    private const int Places = 4;

    private readonly List<(int HistoryId, StatusEffectIconPresenter View)> icons = [];
    private SceneSharedParameters sceneShared = null!;
    /// <summary>
    /// Null while all icons fit. Turn divides by a number that is above 0 only with enough icons,
    /// so Arrange settles this field before it calls Turn.
    /// </summary>
    private double? rotationStart;
    private int shownTurn;

    [Stored]
    private StatusEffectIconPresenter _statusEffectIconTemplate = null!;

    /// <summary>From one icon to the next; below 0 the row grows to the left.</summary>
    [Stored]
    private float Step { get; set; }

    public override void Initialize(IReadOnlyReactiveCollection<StatusEffect> effects, SceneSharedParameters sceneShared)
    {
        this.sceneShared = sceneShared;
        // StartWith hands over the effects already present during Subscribe, so AddEffect runs at
        // once and needs the sceneShared field set above.
        effects.ObserveAdd().Select(static added => added.Value).StartWith(effects).Subscribe(AddEffect).AddTo(LifetimeDisposables);
        effects.ObserveRemove().Subscribe(removed => RemoveEffect(removed.Value)).AddTo(LifetimeDisposables);
        effects.ObserveReset().Subscribe(_ => RemoveIcons(static _ => true)).AddTo(LifetimeDisposables);
    }

    public void AddEffect(StatusEffect effect)
    {
        foreach (var icon in effect.StatusEffectIcons)
        {
            var view = _statusEffectIconTemplate.Copy(Transform);
            QuorinUtility.SetLayer(SceneObject, view.SceneObject, true);
            view.Initialize(icon, sceneShared);
            // Goes behind the last icon with no more time left than this one, so equal times keep
            // their order of arrival. If there is none, FindLastIndex gives -1 and the icon goes
            // to the front.
            icons.Insert(icons.FindLastIndex(other => other.View.RemainMilliseconds <= view.RemainMilliseconds) + 1, (effect.HistoryId, view));
        }

        Arrange();
    }

    public void RemoveEffect(StatusEffect effect) => RemoveIcons(historyId => historyId == effect.HistoryId);

    protected override void OnUpdate()
    {
        if (rotationStart is not null && Turn() != shownTurn)
        {
            Arrange();
        }
    }

    private void RemoveIcons(Func<int, bool> goes)
    {
        // FindAll returns a list of its own, so removing from icons doesn't disturb the loop.
        foreach (var icon in icons.FindAll(icon => goes(icon.HistoryId)))
        {
            icons.Remove(icon);
            icon.View.SceneObject.DestroyDetached();
        }

        Arrange();
    }

    /// <summary>Which of the icons from the last place on is shown.</summary>
    private int Turn() => rotationStart is { } start ? (int)(Time.Now - start) % (icons.Count - Places + 1) : 0;

    private void Arrange()
    {
        // A rotation already running keeps its start, so an added icon doesn't set the time back.
        rotationStart = icons.Count > Places ? rotationStart ?? Time.Now : null;
        shownTurn = Turn();
        for (var i = 0; i < icons.Count; i++)
        {
            var view = icons[i].View;
            // With six icons, 0 to 2 stay visible and the turn runs from 0 to 2, showing 3, 4 or 5
            // in the last place.
            view.Show(i < Places - 1 || i == Places - 1 + shownTurn);
            ((RectTransform)view.Transform).AnchoredPosition = new(Math.Min(i, Places - 1) * Step, 0);
        }
    }
}

/// <summary>The barrier that keeps a member from being stunned: what breaks it, and how many hits it still takes.</summary>
public sealed class StunBarrirStatusEffectsPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<StatusEffect?>>
{
    [Stored]
    private RectTransform _frame = null!;

    [Stored]
    private StatusEffectsPresenter _statusEffectsPresenter = null!;

    [Stored]
    private Text _remainCount = null!;

    public override void Initialize(IReadOnlyReactiveProperty<StatusEffect?> barrier, SceneSharedParameters sceneShared)
    {
        var shown = new ReactiveCollection<StatusEffect>();
        _statusEffectsPresenter.Initialize(shown, sceneShared);
        barrier.Select(effect =>
        {
            shown.Clear();
            _frame.Show(effect is not null);
            if (effect is null)
            {
                return Observable.Empty<int>();
            }

            shown.Add(effect);
            // Switch drops the former effect's count when a new value comes; the empty sequence
            // for null leaves the text as it was.
            return effect.RemainCount;
        }).Switch().Subscribe(count => _remainCount.text = StatusEffectIconPresenter.GetNumberText(count, false)).AddTo(LifetimeDisposables);
    }
}
