using System.Globalization;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

public sealed class RareCharacterPromptReportPresenter : SolvanePresenterBase<RareCharacterPromptReport>
{
    [Stored]
    public RareCharacterPromptReportCollectionPresenter RareCharacterPromptReportCollectionPresenter { get; set; } = null!;

    [Stored]
    public UIElement DataNoneText { get; set; } = null!;

    public override void Initialize(RareCharacterPromptReport report, SceneSharedParameters sceneShared)
    {
        report.HasData.Not().SubscribeToShow(DataNoneText).AddTo(LifetimeDisposables);
        RareCharacterPromptReportCollectionPresenter.Initialize(report.RareCharacterPromptReportList, sceneShared);
    }
}

/// <summary>Its rows slide in one after the other.</summary>
public sealed class RareCharacterPromptReportCollectionPresenter : RowListPresenter<RareCharacterPromptReportResponse, RareCharacterPromptReportRowPresenter>
{
    private const double SecondsPerRow = 0.3;

    protected override void OnAfterItemAdd(SceneObject presenter, RareCharacterPromptReportResponse model, int index)
    {
        base.OnAfterItemAdd(presenter, model, index);
        var slide = presenter.GetComponent<SlideInAnimation>()!;
        slide.Order = index;
        slide.ShowInPlace(false);

        // The list may have been taken off the screen meanwhile.
        Observable.Timer(index * SecondsPerRow)
            .Do(_ => slide.ShowInPlace(true))
            .Where(_ => slide.IsActiveAndEnabled && slide.GetComponentInParent<Canvas>() is not null)
            .SelectMany(_ => slide.Play())
            .Subscribe().AddTo(slide);
    }
}

/// <summary>Who drew whom, and when.</summary>
public sealed class RareCharacterPromptReportRowPresenter : SolvanePresenterBase<RareCharacterPromptReportResponse>
{
    [Stored]
    public CharacterFacePresenter Face { get; set; } = null!;

    [Stored]
    public TextElement CharacterName { get; set; } = null!;

    [Stored]
    public TextElement GetDate { get; set; } = null!;

    [Stored]
    public TextElement UserName { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public GachaCharacterRankSpriteSelector CharacterRankSpriteSelector { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger CharacterDetailButton { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger AvatarIconButton { get; set; } = null!;

    public override void Initialize(RareCharacterPromptReportResponse report, SceneSharedParameters sceneShared)
    {
        var master = CharacterMasterCache.ByCharacterId[report.CharacterId];
        Face.SetCharacter(master.CharacterId);
        CharacterRankSpriteSelector.Rank = master.Rank;
        (CharacterName.Text, UserName.Text) = (master.Title + master.Name, report.UserName);
        GetDate.Text = report.GetDate.ToString("MM/dd HH:mm", CultureInfo.InvariantCulture);
        GetDate.Show(report.GachaPlace != GachaPlace.FriendTab);
        AvatarIconPresenter.Initialize(new ReactiveProperty<AvatarIconParameter?>(new AvatarIconParameter(report.DisplayJobId, report.AvatarInfoResponse)), sceneShared);

        CharacterDetailButton.SubscribeClickOrLongPointerDown(
            sceneShared.CanUserInput, () => GachaCharacterDetailSceneArgs.CreateMaxStatusCharacter(master.CharacterId, canViewAfterEvolutionCharacter: false).OpenByTap())
            .AddTo(LifetimeDisposables);
        AvatarIconButton.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(report.Uid)))
            .AddTo(LifetimeDisposables);
    }
}
