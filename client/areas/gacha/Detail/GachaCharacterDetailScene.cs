using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

/// <summary>A character who can be summoned, or who just was.</summary>
public sealed class GachaCharacterDetailScene : CharacterDetailBase
{
    private readonly ReactiveProperty<GachaCharacterDetailSceneArgs> shown = new(Observable.Never<GachaCharacterDetailSceneArgs>());
    private readonly CharacterDetailSpectacleTheaterCanvas stage = new() { IsDucking = true };

    [Stored]
    public CharacterSheetPresenter Sheet { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter CharacterName { get; set; } = null!;

    [Stored]
    public CharacterDetailSpectacleTheaterCanvasPresenter CharacterDetailSpectacleTheaterCanvasPresenter { get; set; } = null!;

    [Stored]
    public TextElement NoText { get; set; } = null!;

    [Stored]
    public Button EvolutionButton { get; set; } = null!;

    [Stored]
    public TextElement EvolutionButtonText { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public Button ExpansionButton { get; set; } = null!;

    [Stored]
    public UIElement MaxStatusNotification { get; set; } = null!;

    [Stored]
    public Button AppelButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool AutoUnload => true;

    public override bool UseDefaultTransitionAnimation => false;

    private GachaCharacterDetailSceneArgs Args => RawArg as GachaCharacterDetailSceneArgs ?? throw new ArgumentNullException("args");

    /// <summary>The stages that the player may look at.</summary>
    private int[] Forms => Args.CanViewAfterEvolutionCharacter
        ? [.. CharacterMasterCache.ByCharacterGroupId[Args.CharacterMaster.CharacterGroupId].Select(static form => form.CharacterId)]
        : [Args.CharacterMaster.CharacterId];

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // By then the companion is on the stage.
        Rendering.KeepPicture(frames: 3);
        var theater = SpectacleTheater.Current;
        theater.CleanCharacters(isOnlyCache: false);
        return base.Enter(options)
            .SelectMany(_ => theater.RegisterCharactersAsync(Forms, withEffect: true, isLocked: false))
            .Do(_ => theater.ReplaceCharacter(shown.Value.CharacterMaster.CharacterId));
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        stage.IsFront.Value ? stage.MoveFrontOrBackAsync(false)
        : Args.GachaAdditionalResult?.EndAsync() ?? NavigationService.Current.NavigateBackAsync(true).ToUnit();

    protected override void InitializeCore()
    {
        stage.AddTo(LifetimeDisposables);
        Sheet.Initialize(shown.Select(static args => args.Status), SceneShared);
        CharacterName.Initialize(shown.Select(static args => args.CharacterMaster), SceneShared);
        CharacterDetailSpectacleTheaterCanvasPresenter.Initialize(stage, SceneShared);
        shown.Select(static args => args.CharacterMaster)
            .Subscribe(master => (NoText.Text, EvolutionButtonText.Text) = (master.GetBookNumber(), master.EvolutionCount == 0 ? "進化後" : "進化前"))
            .AddTo(LifetimeDisposables);

        NextButton.OnClickAsObservable().Merge(BackButton.OnClickAsObservable())
            .SubscribeWithCondition(CanUserInput, _ => GlobalBack(GlobalBackType.TitleBar)).AddTo(LifetimeDisposables);
        BindClick(ExpansionButton, () => stage.MoveFrontOrBackAsync(true));
        BindClick(EvolutionButton, SwitchEvolutionCountAsync);
        AppelButton.OnClickAsObservable().SubscribeAppeal(() => stage.IsDucking).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        shown.Value = Args;
        stage.Reset(Args.CharacterMaster.CharacterId);
        MaxStatusNotification.Show(Args.IsBook);
        EvolutionButton.Show(Forms.Length > 1);
        NextButton.Show(Args.GachaAdditionalResult is not null);
        BackButton.Show(Args.GachaAdditionalResult is null);
    }

    private IObservable<Unit> SwitchEvolutionCountAsync()
    {
        var master = shown.Value.CharacterMaster;
        var other = CharacterMasterCache.ByCharacterGroupIdAndEvolutionCount[(master.CharacterGroupId, master.EvolutionCount == 0 ? 1 : 0)];
        shown.Value = GachaCharacterDetailSceneArgs.CreateMaxStatusCharacter(other.CharacterId, canViewAfterEvolutionCharacter: true);
        return stage.UpdateEvolutionedAsync(other.EvolutionCount);
    }
}
