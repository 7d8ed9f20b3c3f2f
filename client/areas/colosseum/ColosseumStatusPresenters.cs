using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.Loading;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>A player's card: portrait, name, guild, rank, power and points.</summary>
public sealed class ColosseumUserStatusPresenter : SolvanePresenterBase<ColosseumStatusInfo>
{
    private readonly ReactiveProperty<NameAndRole> nameAndRole = new();
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();

    [Stored]
    private AvatarIconPresenter _avatarIconPresenter = null!;

    [Stored]
    private UserNamePresenter _userNamePresenter = null!;

    [Stored]
    private UIElement _rankPanel = null!;

    [Stored]
    private DynamicImage _rankIcon = null!;

    [Stored]
    private TextElement _rankText = null!;

    [Stored]
    private TextElement _parameterText = null!;

    [Stored]
    private TextElement _guildNameText = null!;

    [Stored]
    private UIElement _pointPanel = null!;

    [Stored]
    private TextElement _pointText = null!;

    public ReactiveProperty<ColosseumStatusInfo?> Model { get; } = new();

    public bool ShowsPoint
    {
        set => _pointPanel.Show(value);
    }

    /// <summary>May be called again with another card.</summary>
    public override void Initialize(ColosseumStatusInfo status, SceneSharedParameters sceneShared)
    {
        if (Model.Value is null)
        {
            _avatarIconPresenter.Initialize(avatarIcon, sceneShared);
            _userNamePresenter.Initialize(nameAndRole, sceneShared);
            Model.OfType<ColosseumStatusInfo>().Subscribe(Show).AddTo(LifetimeDisposables);
        }

        Model.Value = status;
    }

    private void Show(ColosseumStatusInfo status)
    {
        (nameAndRole.Value, avatarIcon.Value) = (status.NameAndRole, status.AvatarIconParameter);
        (_parameterText.Text, _pointText.Text) = ($"{status.ColosseumParameter}", $"{status.Point}");
        _guildNameText.Text = string.IsNullOrEmpty(status.GuildName) ? Term.Chat.IndependentUser.GetTerm() : status.GuildName;
        _rankPanel.Show(status.Rank != 0);
        if (status.Rank != 0)
        {
            _rankText.Text = ColosseumRankMasterCache.ByRank[status.Rank].Name;
            _rankIcon.ShowRank(status.Rank);
        }
    }
}

public sealed record ColosseumTargetStatusPresenterArgs(ColosseumPlayerBattleFieldType BattleFieldType, ColosseumStatusInfo StatusInfo);

/// <summary>An opponent's card with their deck. A friend's deck stays a secret.</summary>
public sealed class ColosseumTargetStatusPresenter : SolvanePresenterBase<ColosseumTargetStatusPresenterArgs>
{
    [Stored]
    private ColosseumUserStatusPresenter _userStatusPresenter = null!;

    [Stored]
    private ColosseumShadowCharacterListPresenter _characterListPresenter = null!;

    public override void Initialize(ColosseumTargetStatusPresenterArgs args, SceneSharedParameters sceneShared)
    {
        _userStatusPresenter.Initialize(args.StatusInfo, sceneShared);
        _userStatusPresenter.ShowsPoint = args.BattleFieldType.IsRankingBattle() && args.StatusInfo.Rank != 0;
        _characterListPresenter.Show(args.BattleFieldType != ColosseumPlayerBattleFieldType.FriendBattle);
        _characterListPresenter.Initialize(args.StatusInfo, sceneShared);
    }
}

/// <summary>The characters of an opponent's deck, and the two skills of its job.</summary>
public sealed class ColosseumShadowCharacterListPresenter : SolvanePresenterBase<ColosseumStatusInfo>
{
    [Stored]
    private PanelBase _memberPanel = null!;

    [Stored]
    private DeckCharacterThumbnailSimplePresenter _characterPrefab = null!;

    [Stored]
    private PanelBase _jobSkillPanel = null!;

    [Stored]
    private DeckJobSkillPresenter _jobSkillPrefab = null!;

    public override void Initialize(ColosseumStatusInfo status, SceneSharedParameters sceneShared)
    {
        _memberPanel.Refill(
            _characterPrefab,
            status.DeckCharacters.Where(static place => place.Value is not null).Select(static place => CharacterThumbnail.GetColosseumShadowCharacter(place.Key, place.Value!)),
            sceneShared);
        var job = JobMasterCache.ByJobId[status.JobId];
        _jobSkillPanel.Refill(
            _jobSkillPrefab,
            new[] { job.CommandSkill1, job.CommandSkill2 }.Select(static skill => skill is null ? null : new ViewableCommandSkill(skill, SkillLevelInfo.Empty(), ignoreRoleBonus: false, isSmall: true)),
            sceneShared);
    }
}
