using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>
/// The icon of a material that moves pieces when it is pressed. For levels, holding it moves more and more; for skills, a tap
/// moves one and holding tells what it is.
/// </summary>
public abstract class GrowMaterialElementBase<T> : SolvanePresenterBase<T>
{
    private const double SecondsUntilRepeat = 0.7;
    private const int StepsPerRepeat = 5;
    private const int SingleSteps = 10;
    private const int ManyPieces = 10;

    private readonly SerialDisposable animation = new();
    private readonly SerialDisposable repeat = new();

    [Stored]
    public DynamicImage MaterialImage { get; set; } = null!;

    [Stored]
    public MaterialFrame MaterialFrame { get; set; } = null!;

    [Stored]
    public TextElement MaterialNumText { get; set; } = null!;

    public CharacterGrowMaterial? Model { get; private set; }

    protected CharacterGrowSingleBase CharacterGrow { get; private set; } = null!;

    /// <summary>They end when another material is shown.</summary>
    protected CompositeDisposable Bindings { get; } = [];

    /// <summary>Whether a press can do anything.</summary>
    protected virtual bool IsEnabled => true;

    protected void BindPresses(CharacterGrowSingleBase characterGrow, SceneSharedParameters sceneShared)
    {
        CharacterGrow = characterGrow;
        new CompositeDisposable(animation, repeat, Bindings).AddTo(LifetimeDisposables);
        var trigger = SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
        if (characterGrow is CharacterGrowSingle)
        {
            trigger.OnPointerDownAsObservable()
                .Where(_ => sceneShared.CanUserInput.Value && !characterGrow.OnLongTapMaterial.Value)
                .Subscribe(_ => BeginHold())
                .AddTo(LifetimeDisposables);
            trigger.OnPointerUpAsObservable().Subscribe(_ => repeat.Disposable = null).AddTo(LifetimeDisposables);
            return;
        }

        trigger.OnPointerClickAsObservable().Where(_ => sceneShared.CanUserInput.Value).Subscribe(_ => Step(1, CharacterGrowManager.IconTapAnimation)).AddTo(LifetimeDisposables);
        trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
    }

    /// <summary>Takes the kind with that id, if there is one.</summary>
    protected void FindMaterial(int id)
    {
        Bindings.Clear();
        repeat.Disposable = null;
        Model = Array.Find(CharacterGrow.Materials, material => material.Id == id);
        if (Model is not null)
        {
            MaterialImage.Bind(Model.Material.Icon);
            MaterialFrame.ShowRank(Model.Material.Rank);
        }
    }

    protected void ShowCount(IObservable<int> counts) => counts.Subscribe(count => MaterialNumText.Text = count.AsCount()).AddTo(Bindings);

    /// <summary>False if none could be moved.</summary>
    protected abstract bool Move(CharacterGrowMaterial material, int count);

    protected override void OnComponentDisabled() => repeat.Disposable = null;

    private bool Step(int count, Func<SceneObject, IObservable<Unit>> animate)
    {
        if (Model is null || !Move(Model, count))
        {
            return false;
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        animation.Disposable = animate(SceneObject).Subscribe();
        return true;
    }

    private void BeginHold()
    {
        // Without a character all are greyed, and the player is told to choose one.
        if (!IsEnabled && CharacterGrow.Character is not null)
        {
            SolvaneAudioPlayer.SE.Play("SE_0012");
            return;
        }

        // A place whose last piece has gone shows the next kind, which isn't the one that was pressed.
        var pressed = Model;
        if (!Step(1, CharacterGrowManager.IconTapAnimation) || Model != pressed)
        {
            return;
        }

        CharacterGrow.OnLongTapMaterial.Value = true;
        repeat.Disposable = Observable.Timer(SecondsUntilRepeat)
            .SelectMany(static _ => Observable.EveryStep().Where(static step => (step + 1) % StepsPerRepeat == 0))
            .TakeWhile((_, done) => Step(done + 1 < SingleSteps ? 1 : ManyPieces, CharacterGrowManager.IconLongTapAnimation))
            .Ensure(() => CharacterGrow.OnLongTapMaterial.Value = false)
            .Subscribe();
    }

    private IObservable<Unit> ShowDetail()
    {
        if (Model is null || !IsEnabled)
        {
            return Observable.ReturnUnit();
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        return Model.Material.SolvaneObject.NavigateToPopupInfo(false);
    }
}
