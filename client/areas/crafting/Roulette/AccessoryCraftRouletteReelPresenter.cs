/*
 * Draws one reel as a strip of drums and moves it by following the position in its model. Load
 * builds the strip and binds its margin to that position; Spin then tweens the wind-up, lets the
 * model step itself to End and springs back. Both a full run and Skip finish in Halt, which
 * settles the model on the chosen drum and plays the stop effects.
 */
using Solvane.Quorin.Areas.Accessory.Scripts.Roulette;
using Solvane.Quorin.Features.Animation;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Accessory;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Accessory.Presenters.Roulette;

/// <summary>One line of a reel.</summary>
public sealed class AccessoryCraftRouletteDrumPresenter : ScriptComponent
{
    private const float PopScale = 1.2f;
    private const float PopSeconds = 0.1f;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TextElement Rate { get; set; } = null!;

    [Stored]
    public UIElement Words { get; set; } = null!;

    /// <summary>
    /// Skill id 0 stands for no skill, so a dash replaces the name, while the rate is shown as it
    /// comes.
    /// </summary>
    public void ShowCell(AccessoryEffectReelElementResponse cell) => (Name.Text, Rate.Text) = (cell.SupportSkillId == 0 ? "－" : cell.EffectName, cell.EffectRate);

    public void StopAnimation() => ScaleXYTween.Add(Words.SceneObject, PopSeconds, new(PopScale)).SetEasing(Easing.Back(EasingSide.Out));
}

/// <summary>A reel behind its window. Its drums stand on a strip, with enough of them repeated at the ends that it seems to go round.</summary>
public sealed class AccessoryCraftRouletteReelPresenter : TalmetBehaviour
{
    private const float DrumHeight = 76;
    private const int RepeatedAbove = 2;
    private const int RepeatedBelow = 1;

    /// <summary>
    /// Index is the place on the strip and may lie outside the reel's own range, as repeated drums
    /// have places below 0 or from DrumNum up.
    /// </summary>
    private readonly List<(int Index, AccessoryCraftRouletteDrumPresenter Drum)> drums = [];
    private readonly SerialDisposable binding = new();
    private readonly SerialDisposable spin = new();
    private AccessoryQuality finalQuality;

    [Stored]
    public AccessoryCraftRouletteDrumPresenter AccessoryCraftRouletteDrumPresenterPrefab { get; set; } = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public Animator Flash { get; set; } = null!;

    public AccessoryCraftRouletteReel Model { get; private set; } = null!;

    public void Load(AccessoryCraftRouletteReel reel, AccessoryQuality quality)
    {
        (Model, finalQuality, spin.Disposable) = (reel, quality, null);
        // Emptied before Refill, whose callback adds the new drums.
        drums.Clear();
        // With 5 drums the places run from 6 down to -1, eight in all.
        Root.Refill(
            AccessoryCraftRouletteDrumPresenterPrefab,
            Enumerable.Range(-RepeatedBelow, RepeatedBelow + reel.DrumNum + RepeatedAbove).Reverse(),
            (drum, index) => drums.Add((index, drum)));
        // Needs the model and the drums from above, and hides the real quality until it is staged.
        ChangeQuality(AccessoryQuality.CQ);
        // The remainder makes the strip go round. With 5 drums, position 1 gives (1 - 5) × 76 =
        // -304, and position 6 gives the same, so the jump back is not seen.
        binding.Disposable = reel.Position.Subscribe(position =>
            Root.Margin.Value = new(0, ((position % reel.DrumNum) - reel.DrumNum) * DrumHeight, 0, -drums.Count * DrumHeight));
    }

    /// <summary>
    /// Maps repeated places onto real drums: of 5, place -1 shows drum 4 and place 6 shows drum 1.
    /// </summary>
    public void ChangeQuality(AccessoryQuality staged) => drums.ForEach(entry => entry.Drum.ShowCell(Model.GetDrum((entry.Index + Model.DrumNum) % Model.DrumNum, staged)));

    /// <summary>Winds up, runs, and springs back onto its drum.</summary>
    public void Spin() => spin.Disposable = Move(0, 0.5f, Easing.Of(EasingFamily.Cubic, EasingSide.Out))
        .SelectMany(_ => Move(1, 0.2f, Easing.Of(EasingFamily.Sine, EasingSide.In)))
        .Do(_ => Model.Phase.Value = RoulettePhase.Fast)
        .SelectMany(_ => Observable.EveryStep().Do(_ => Model.Step()).Where(_ => Model.Phase.Value == RoulettePhase.End).Take(1))
        .SelectMany(_ => Move(Model.Position.Value - AccessoryCraftRouletteReel.Overshoot, 0.05f, Easing.Back(EasingSide.Out)))
        .Subscribe(_ => Halt());

    public void Skip()
    {
        // A reel at End has halted or is springing back and will halt by itself; halting it here
        // would double the sound and the flash.
        if (Model.Phase.Value != RoulettePhase.End)
        {
            // Ends the run before Halt, or it would go on moving the position.
            spin.Disposable = null;
            Halt();
        }
    }

    protected override void OnInitialize()
    {
        binding.AddTo(this);
        spin.AddTo(this);
    }

    private IObservable<Unit> Move(float position, float seconds, Easing easing) =>
        TweenFuncFloat.Add(SceneObject, seconds, position, () => Model.Position.Value, value => Model.Position.Value = value).SetEasing(easing).OnCompleteAsObservable();

    private void Halt()
    {
        // Sets the position to the plain drum index without a visible jump. With 10 drums and drum
        // 3 chosen, the run ends near 73.1 and springs to 73, which shows the same as 3. For a
        // skipped reel this also raises End.
        Model.Skip();
        drums.Find(entry => entry.Index == Model.SelectedIndex).Drum.StopAnimation();
        Flash.SetTrigger("Next");
        SolvaneAudioPlayer.SE.Play(finalQuality switch
        {
            AccessoryQuality.SHQ => "SE_1207",
            AccessoryQuality.HQ => "SE_1206",
            _ => "SE_1205",
        });
    }
}
