using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

public sealed record GuildRanking(string Title, GuildBattleHistoryRankingPlayer[] Players);

/// <summary>A member's place, perhaps with one skill.</summary>
public sealed record GuildBattleHistoryRankingPlayer(int Rank, UserResponse User, string Value, ViewableCommandSkillResponse? Skill = null);

public sealed class GuildBattleHistoryRankingPresenter : SolvanePresenterBase<GuildRanking>
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public GuildBattleHistoryRankingPlayerPresenter Prefab { get; set; } = null!;

    public override void Initialize(GuildRanking ranking, SceneSharedParameters sceneShared)
    {
        Title.Text = ranking.Title;
        Root.Refill(Prefab, ranking.Players, (row, player) => row.Initialize(player, sceneShared));
    }
}

public sealed class GuildBattleHistoryRankingPlayerPresenter : SolvanePresenterBase<GuildBattleHistoryRankingPlayer>
{
    /// <summary>For the first places. The others get their number.</summary>
    [Stored]
    public Sprite[] Medals { get; set; } = [];

    [Stored]
    public ImageElement Medal { get; set; } = null!;

    [Stored]
    public TextElement Rank { get; set; } = null!;

    [Stored]
    public UserNamePresenter UserName { get; set; } = null!;

    [Stored]
    public TextElement Value { get; set; } = null!;

    [Stored]
    public CommandSkillThumbnailPresenter CommandSkill { get; set; } = null!;

    [Stored]
    public TextElement SkillName { get; set; } = null!;

    public override void Initialize(GuildBattleHistoryRankingPlayer player, SceneSharedParameters sceneShared)
    {
        var medal = Medals.ElementAtOrDefault(player.Rank - 1);
        Medal.Sprite = medal ?? Medal.Sprite;
        (Rank.Text, Value.Text) = (medal is null ? $"{player.Rank}" : "", player.Value);
        UserName.Initialize(new ReactiveProperty<NameAndRole>(new NameAndRole(player.User)), sceneShared);
        CommandSkill.Show(player.Skill is not null);
        SkillName.Show(player.Skill is not null);
        if (player.Skill is { } used)
        {
            var skill = new ViewableCommandSkill(used, SkillLevelInfo.Empty(), ignoreRoleBonus: false).AddTo(LifetimeDisposables);
            CommandSkill.Initialize(skill, sceneShared);
            SkillName.Text = used.SourceCharacterId is { } id ? $"{skill.Master.Name}（{CharacterMasterCache.ByCharacterId[id].Name}）" : skill.Master.Name;
        }
    }
}
