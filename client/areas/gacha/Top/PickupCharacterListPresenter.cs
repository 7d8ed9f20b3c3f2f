using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

/// <summary>The featured characters on the stage, with what they can do. They change by themselves, or by a swipe.</summary>
public sealed class PickupCharacterListPresenter : CharacterStagePresenterBase<PickupCharacterList>
{
    private readonly SerialDisposable stageWork = new();
    private PickupCharacterList list = null!;

    /// <summary>Shows the stage.</summary>
    [Stored]
    public RawImage Picture { get; set; } = null!;

    [Stored]
    public PagingCounterPresenter PageDots { get; set; } = null!;

    [Stored]
    public TextElement CharacterName { get; set; } = null!;

    [Stored]
    public GachaCharacterRankSpriteSelector CharacterRankSpriteSelector { get; set; } = null!;

    [Stored]
    public GachaPickupCharacterRibbonTypePresenter Ribbon { get; set; } = null!;

    [Stored]
    public PickupCharacterSkillInfoPresenter PickupCharacterSkillInfoPresenter { get; set; } = null!;

    [Stored]
    public CharacterSupportSkillPresenter PickupCharacterSupportSkillInfoPresenter { get; set; } = null!;

    /// <summary>The scroll with what the character likes to say.</summary>
    [Stored]
    public ImageElement PickupCharacterText { get; set; } = null!;

    private int ShownId => list.CurrentCharacterInfo.Value.Master.CharacterId;

    public override void Initialize(PickupCharacterList pickups, SceneSharedParameters sceneShared)
    {
        list = pickups;
        var current = list.CurrentCharacterInfo;
        Picture.Texture = SpectacleScreenResources.RenderTexture;
        PageDots.Initialize(new ReactiveProperty<int>(list.Pager.Items.Count), sceneShared);
        PickupCharacterSupportSkillInfoPresenter.Initialize(current.Select(static info => info.Status), sceneShared);
        current.Subscribe(Show).AddTo(LifetimeDisposables);
        current.Select(static info => PickupCharacters.GetCharacterText(info.Master.CharacterId).LoadSpriteAsync()).Switch()
            .SubscribeToImage(PickupCharacterText, true).AddTo(LifetimeDisposables);

        BindStage(sceneShared);
        ShowArrows(list.Pager.Items.Count > 1);
        SwipeInput.OnTapAsObservable().Subscribe(_ => list.ResetAutoChengeTimeCount()).AddTo(LifetimeDisposables);
        SwipeInput.OnLongTapAsObservable().SubscribeWithCondition(sceneShared.CanUserInput, _ => NavigationService.Current.NavigateAsync(
            GachaCharacterDetailSceneArgs.CreateMaxStatusCharacter(ShownId, canViewAfterEvolutionCharacter: true))).AddTo(LifetimeDisposables);

        // Other screens use the stage too, so it is set whenever the list comes into view.
        stageWork.AddTo(LifetimeDisposables);
        list.Enabled.Subscribe(isEnabled => stageWork.Disposable = isEnabled ? SetStageAsync().Subscribe() : null).AddTo(LifetimeDisposables);
        Observable.EveryUpdate().Where(_ => sceneShared.CanUserInput.Value && IsNextOnesTurn())
            .Subscribe(_ => stageWork.Disposable = MoveNextAsync(1).Subscribe()).AddTo(LifetimeDisposables);
    }

    public override IObservable<Unit> MoveNextAsync(int moveCount)
    {
        var next = list.Pager.Peek(moveCount).Master.CharacterId;
        list.ResetAutoChengeTimeCount();
        CharacterVoicePlayer.Stop();
        ShowSkills(null);
        return CharacterStage.BuildNextAsync(next)
            .Do(_ => list.Pager.Move(moveCount))
            .Ensure(() => ShowSkills(list.CurrentCharacterInfo.Value))
            .SelectMany(_ => CharacterStage.GlideToAsync(next, moveCount));
    }

    protected override void OnComponentDisabled()
    {
        CharacterVoicePlayer.Stop();
        base.OnComponentDisabled();
    }

    private IObservable<Unit> SetStageAsync() => CharacterStage.HoldStill(Theater.CleanAndRegistAndReplaceCharacterAsync(ShownId, withEffect: true, isLocked: false));

    private bool IsNextOnesTurn() => list.Enabled.Value
        && list.Pager.Items.Count > 1
        && NavigationService.Current.CurrentScene.Value is GachaTopScene
        && Theater.CanChangeCharacter.Value
        && Theater.CanAppeal.Value
        && list.CheckAutoChengeTime();

    private void Show(PickupCharacterInfo info)
    {
        PageDots.CurrentPagingCounter.Value = info.Index + 1;
        CharacterName.Text = info.Master.Title + info.Master.Name;
        CharacterRankSpriteSelector.Rank = info.Master.Rank;
        Ribbon.ShowRibbon(info.RibbonType);
        ShowSkills(info);
    }

    /// <param name="info">None while the next character is on the way.</param>
    private void ShowSkills(PickupCharacterInfo? info)
    {
        PickupCharacterSkillInfoPresenter.Alive()?.ShowSkill(info?.Status.CommandSkill.Master);
        PickupCharacterSupportSkillInfoPresenter.ShowInPlace(info is not null);
    }
}
