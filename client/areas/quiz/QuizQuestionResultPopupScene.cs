/*
 * Shows the verdict on one answer through text, sound and effects. ArriveAsync loads the effects
 * hidden under EffectRoot, Fill writes the text and locks the button for ReadingTime, and Enter
 * reveals the result effect, so the load must be done by then. A click on OkButton runs GoOnAsync,
 * which either closes the popup or, after a complete quiz, first starts the celebration and leaves
 * the closing to the next click.
 */
using Solvane.Quorin;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Assets.Scripts.Areas.Quiz.Scenes;

/// <summary>Says whether an answer was right, and why. After the last of a faultless quiz it celebrates.</summary>
public sealed class QuizQuestionResultPopupScene : ArgumentPopupSceneBase<QuizQuestionResultPopupSceneArgs>
{
    private const int EffectOrder = 2000;
    private const float ReadingTime = 1;

    private SceneObject resultEffect = null!;

    /// <summary>Waits for its turn.</summary>
    private SceneObject? completeEffect;

    [Stored]
    public TextElement ResultText { get; set; } = null!;

    [Stored]
    public UIElement TextPanel { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>The effects stay on its middle.</summary>
    [Stored]
    public PanelBase EffectPanel { get; set; } = null!;

    [Stored]
    public Transform EffectRoot { get; set; } = null!;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ =>
    {
        resultEffect.SetActive(true);
        SolvaneAudioPlayer.SE.Play(Args.IsCorrect ? "SE_0008" : "SE_0002");
    });

    /// <summary>
    /// An arrival that is not new loads nothing and keeps the effects held in the fields. Without
    /// IsComplete nothing is assigned to completeEffect.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew ? Observable.ReturnUnit() : Observable.WhenAll(
        LoadAsync(Args.IsCorrect ? "VfxQuizCorrect" : "VfxQuizIncorrect").Do(effect => resultEffect = effect).ToUnit(),
        Args.IsComplete ? LoadAsync("VfxQuizComplete").Do(effect => completeEffect = effect).ToUnit() : Observable.ReturnUnit());

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore()
    {
        PanelTrace.Follow(EffectPanel, () => EffectRoot).AddTo(LifetimeDisposables);
        BindClick(OkButton, GoOnAsync);
    }

    protected override void Fill(QuizQuestionResultPopupSceneArgs args)
    {
        ResultText.Text = args.IsCorrect ? args.Question.ResultText : args.Question.FailureText;
        OkButton.Interactable = false;
        Observable.Timer(ReadingTime).Subscribe(_ => OkButton.Interactable = true).AddTo(VisitDisposables);
    }

    private IObservable<SceneObject> LoadAsync(string name) => AssetDefinitions.Get<SceneObject>($"effects_quiz/{name}").LoadAsync().Select(template =>
    {
        var effect = template!.Copy(EffectRoot).GetComponent<EffectController>()!;
        (effect.SortingLayer, effect.SortingOrderOffset) = (SortingLayer.PopupUI, EffectOrder);
        // Hidden from the start, since GoOnAsync takes an inactive completeEffect for one that has
        // yet to be shown.
        effect.SceneObject.SetActive(false);
        return effect.SceneObject;
    });

    private IObservable<Unit> GoOnAsync()
    {
        resultEffect.SetActive(false);
        // True if there is no celebration or it is already on show; either way this click closes
        // the popup. With one loaded, the first click finds ActiveSelf false and goes on below,
        // the second finds it true and leaves.
        if (completeEffect is not { ActiveSelf: false })
        {
            completeEffect?.SetActive(false);
            return NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default);
        }

        TextPanel.Show(false);
        completeEffect.SetActive(true);
        SolvaneAudioPlayer.SE.Play("SE_0008");
        return Observable.Timer(ReadingTime).ToUnit();
    }
}
