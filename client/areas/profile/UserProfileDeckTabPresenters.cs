using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>The members of a player's deck, by face, skill or support.</summary>
public sealed class UserProfileCharacterTabPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<DeckBase>>
{
    [Stored]
    public DeckCharacterThumbnailListPresenter DeckCharacterListPresenter { get; set; } = null!;

    [Stored]
    public CharacterDisplaySwitchPresenter DisplaySwitchPresenter { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<DeckBase> deck, SceneSharedParameters sceneShared)
    {
        DisplaySwitchPresenter.Initialize(CharacterDisplaySwitchType.Character, sceneShared);
        DeckCharacterListPresenter.Initialize(new(deck, DisplaySwitchPresenter.DisplaySwitchType, CanEdit: false), sceneShared);
        deck.Subscribe(_ => DisplaySwitchPresenter.DisplaySwitchType.Value = CharacterDisplaySwitchType.Character).AddTo(LifetimeDisposables);
    }
}

/// <summary>The job of a player's deck, with its ranks and its two skills.</summary>
public sealed class UserProfileJobTabPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<DeckBase>>
{
    [Stored]
    public RoleIconMiniSetter RoleImage { get; set; } = null!;

    [Stored]
    public TextElement RoleNameText { get; set; } = null!;

    [Stored]
    public TextElement JobNameText { get; set; } = null!;

    [Stored]
    public UserParameterPresenter Ranks { get; set; } = null!;

    [Stored]
    public DeckJobSkillPresenter[] JobSkillPresenters { get; set; } = [];

    [Stored]
    public Button JobSkillButton { get; set; } = null!;

    [Stored]
    public Button JobBoardButton { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<DeckBase> deck, SceneSharedParameters sceneShared)
    {
        Array.ForEach(JobSkillPresenters, skill => skill.Initialize(null, sceneShared));
        deck.Select(static shown => shown.Job).Subscribe(job =>
        {
            RoleImage.RoleType = job.RoleType;
            (RoleNameText.Text, RoleNameText.Source!.Color, JobNameText.Text) = (job.RoleType.ToTermText(), job.RoleType.ToFontColor(), job.JobName);
            Ranks.UpdateInfo(UserParameterPresenterArgs.RanksOf(job));
            foreach (var (index, skill) in JobSkillPresenters.Index())
            {
                skill.Model.Value = job.JobSkills.ElementAtOrDefault(index);
            }
        }).AddTo(LifetimeDisposables);

        JobSkillButton.SubscribeClick(
            sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new JobSkillListSceneArgs { TargetJob = deck.Value.Job, Jobs = deck.Value.Jobs })).AddTo(LifetimeDisposables);
        JobBoardButton.SubscribeClick(
            sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new JobBoardSceneArgs { TargetJobId = deck.Value.Job.JobId, CanChangeRole = false })).AddTo(LifetimeDisposables);
    }
}
