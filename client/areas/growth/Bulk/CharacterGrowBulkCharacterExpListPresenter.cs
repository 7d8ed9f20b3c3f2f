/*
 * Plays the gauges that show what the members of a deck have won in a bulk growth. The list
 * presenter makes a gauge for each position, and StartGaugeAnimation compares the experience in
 * the selected deck with that in the server's reply to set up and run the gauges of those who
 * gained. It must therefore run while ExecuteResult is still held and SelectedDeck still has the
 * old values. A gauge passes the levels it reaches on to the model, which announces them with the
 * position. StartAfterSkipAnimation finishes the gauges of the last start.
 */
using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>A gauge over each member of a deck who has gained experience. All fill at the same pace.</summary>
public sealed class CharacterGrowBulkCharacterExpListPresenter : SolvanePresenterBase<CharacterGrowBulk>
{
    /// <summary>
    /// The gauges of the last start, which a skip has to bring to their end. Gauges without a gain
    /// stay out of it, as they have nothing to play.
    /// </summary>
    private readonly List<CharacterGrowBulkCharacterExpPresenter> running = [];
    private CharacterGrowBulk characterGrow = null!;

    [Stored]
    public PanelBase ListRoot { get; set; } = null!;

    [Stored]
    public CharacterGrowBulkCharacterExpPresenter Prefab { get; set; } = null!;

    [Stored]
    public SceneObject EffectRoot { get; set; } = null!;

    /// <summary>By position.</summary>
    public Dictionary<int, CharacterGrowBulkCharacterExpPresenter> ExpPresenters { get; } = [];

    public override void Initialize(CharacterGrowBulk model, SceneSharedParameters sceneShared)
    {
        characterGrow = model;
        foreach (var position in Enumerable.Range(1, DeckCharacterThumbnailListPresenter.PositionCount))
        {
            // The keys count from 1 and must match those of DeckCharacters, by which
            // StartGaugeAnimation looks the gauges up.
            var gauge = ExpPresenters[position] = Prefab.SceneObject.Copy(ListRoot.Transform).GetComponent<CharacterGrowBulkCharacterExpPresenter>()!;
            gauge.Initialize(EffectRoot, sceneShared);
            gauge.OnLevelUp.Subscribe(level => model.UpdateCurrentDeckCharacterLevel.OnNext((position, level))).AddTo(LifetimeDisposables);
        }
    }

    public IObservable<Unit> StartGaugeAnimation()
    {
        var after = characterGrow.Manager.ExecuteResult!.Characters.ToDictionary(static character => character.CharacterId, static character => character.Exp);
        // Leaves out empty positions and members whose experience hasn't risen. The array fixes
        // the result, which is walked twice below.
        var gains = (
            from place in characterGrow.SelectedDeck.Value.DeckCharacters
            let member = place.Value
            where member is not null && member.Exp < after[member.CharacterId]
            select (Gauge: ExpPresenters[place.Key], Exps: new CharacterExpGrowGauge.CharacterExps
            {
                Rank = member.Rank,
                MaxLevel = member.CurrentMaxLevel,
                ExpFrom = member.Exp,
                ExpTo = after[member.CharacterId],
            })).ToArray();
        // The widest climb sets the pace for all gauges. If one goes from 3.5 to 8 and another
        // from 1 to 3, both are given 4.5. DefaultIfEmpty yields 0 when nobody has gained, where
        // Max alone would throw.
        var mostLevels = gains.Select(gain => LevelsAt(gain.Exps, gain.Exps.ExpTo) - LevelsAt(gain.Exps, gain.Exps.ExpFrom)).DefaultIfEmpty().Max();

        running.Clear();
        foreach (var (gauge, exps) in gains)
        {
            gauge.SetGauge(new(exps, mostLevels));
            running.Add(gauge);
        }

        return Observable.WhenAll(running.Select(static gauge => gauge.PlayGaugeAnimationAsync()));
    }

    public IObservable<Unit> StartAfterSkipAnimation() => Observable.WhenAll(running.Select(static gauge => gauge.AfterSkipAnimation()));

    private float LevelsAt(CharacterExpGrowGauge.CharacterExps exps, long exp) => characterGrow.Manager.GrowLogics.GetTotalExpRate(exps.Rank, exp, exps.MaxLevel);
}

/// <summary>One member's gauge, which flashes and counts at each level. Its argument is the parent for effects.</summary>
public sealed class CharacterGrowBulkCharacterExpPresenter : SolvanePresenterBase<SceneObject>
{
    private const double SecondsAfterFill = 0.5;
    private const double SecondsAfterSkip = 1;

    private readonly Subject<int> levelUp = new();
    /// <summary>
    /// Ties the view to the present gauge. It is emptied with Clear, which, unlike Dispose, leaves
    /// it usable for the next one.
    /// </summary>
    private readonly CompositeDisposable bindings = [];
    private readonly SerialDisposable sound = new();
    private CharacterExpGrowGauge gauge = null!;
    private DeployedEffectPositionFitter iconEffect = null!;
    private DeployedEffectPositionFitter gaugeFlashEffect = null!;

    [Stored]
    public UIElement GaugeBase { get; set; } = null!;

    /// <summary>Full at 1.</summary>
    [Stored]
    public Gauge GaugeImage { get; set; } = null!;

    [Stored]
    public UIElement LevelUpPanel { get; set; } = null!;

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public EffectController IconEffectPrefab { get; set; } = null!;

    [Stored]
    public EffectController GaugeFlashEffectPrefab { get; set; } = null!;

    public IObservable<int> OnLevelUp => levelUp;

    public override void Initialize(SceneObject effectRoot, SceneSharedParameters sceneShared)
    {
        // SetGauge ends only the bindings of the gauge before, so those of the last one have to
        // end with the presenter.
        bindings.AddTo(LifetimeDisposables);
        iconEffect = IconEffectPrefab.SceneObject.Copy(effectRoot.Transform).FitTo(GetComponent<PanelBase>()!);
        gaugeFlashEffect = GaugeFlashEffectPrefab.SceneObject.Copy(effectRoot.Transform).FitTo(GaugeBase.GetComponent<PanelBase>()!);
        EndAnimation();
    }

    public void SetGauge(CharacterExpGrowGauge next)
    {
        gauge = next;
        bindings.Clear();
        // Skip drops the first level, the one the gauge starts at, so that only levels reached
        // later flash and are passed on. The rate below isn't skipped, since the bar has to start
        // at its present fill.
        gauge.ViewLevel.Skip(1).Subscribe(ShowLevel).AddTo(bindings);
        gauge.ViewExpRate.Subscribe(rate => GaugeImage.Value.Value = rate).AddTo(bindings);
        GaugeBase.ShowInPlace(true);
    }

    /// <summary>
    /// The chime is handed over as a stream, so it sounds when the gauge subscribes to it and not
    /// when this method is called.
    /// </summary>
    public IObservable<Unit> PlayGaugeAnimationAsync() => EndAfter(gauge.StartAnimation(Observable.ReturnUnit().Do(_ => Chime())), SecondsAfterFill);

    /// <summary>
    /// The end values are set on subscription, not on the call. What this changes in ViewLevel and
    /// ViewExpRate still comes through the bindings made by SetGauge.
    /// </summary>
    public IObservable<Unit> AfterSkipAnimation() => EndAfter(Observable.ReturnUnit().Do(_ => gauge.SetAfterViewParamsImmediately()), SecondsAfterSkip);

    public void EndAnimation()
    {
        GaugeBase.ShowInPlace(false);
        LevelUpPanel.ShowInPlace(false);
    }

    /// <summary>
    /// Leaves the final state in view for the given seconds before hiding it. A run that ends
    /// without a value doesn't get as far as EndAnimation.
    /// </summary>
    private IObservable<Unit> EndAfter(IObservable<Unit> run, double seconds) => run.SelectMany(_ => Observable.Timer(seconds)).Do(_ => EndAnimation()).ToUnit();

    /// <summary>Each chime ends the one before.</summary>
    private void Chime()
    {
        var playback = SolvaneAudioPlayer.SE.Play("SE_0307");
        // A SerialDisposable disposes what it held when it is given something new, and that calls
        // Stop on the earlier playback.
        sound.Disposable = Disposable.Create(() => playback.Stop());
    }

    private void ShowLevel(int level)
    {
        iconEffect.Replay();
        gaugeFlashEffect.Replay();
        LevelUpPanel.ShowInPlace(true);
        LevelText.Text = $"{level}";
        // The list presenter adds the position to the level and passes both to the model.
        levelUp.OnNext(level);
    }
}
