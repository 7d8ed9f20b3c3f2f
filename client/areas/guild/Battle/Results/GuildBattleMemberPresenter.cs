using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Tools.PackedSprite;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>Somebody who has fought, with their place among all and their place in their guild.</summary>
public abstract class GuildBattleMemberPresenter<T> : SolvanePresenterBase<T>
{
    private const int RankedInGuild = 3;

    private ReactiveProperty<AvatarIconParameter?>? avatar;
    private ReactiveProperty<NameAndRole>? name;

    [Stored]
    public TextElement userRank = null!;

    [Stored]
    public AvatarIconPresenter userIcon = null!;

    [Stored]
    public UserNamePresenter userName = null!;

    [Stored]
    public TextElement Ranking { get; set; } = null!;

    [Stored]
    public ImageElement GuildImage { get; set; } = null!;

    [Stored]
    public Sprite OwnGuild { get; set; } = null!;

    [Stored]
    public Sprite EnemyGuild { get; set; } = null!;

    /// <summary>Holds the place of a guild's best members.</summary>
    [Stored]
    public ImageElement GuildRankBase { get; set; } = null!;

    [Stored]
    public ImageElement GuildRank { get; set; } = null!;

    /// <summary>Says that the place is one in the guild.</summary>
    [Stored]
    public UIElement? GuildRankCaption { get; set; }

    [Stored]
    public SpriteAtlas RankingAtlas { get; set; } = null!;

    /// <summary>May be called again with somebody else.</summary>
    protected void ShowMember(GuildBattleUserResponse member, bool isEnemy, int ranking, int guildRanking, SceneSharedParameters sceneShared)
    {
        if (avatar is null)
        {
            userIcon.Initialize(avatar = new(), sceneShared);
            userName.Initialize(name = new(), sceneShared);
        }

        avatar.Value = new(member.BattleUser.JobId, member.User.AvatarInfo);
        name!.Value = new(member.User.Name, member.BattleUser.CurrentRole);
        userRank.Text = $"Lv{member.BattleUser.UserRank}";
        Ranking.Text = ranking.AsPlace();
        GuildImage.Sprite = isEnemy ? EnemyGuild : OwnGuild;
        foreach (var part in new[] { GuildRankBase, GuildRank, GuildRankCaption })
        {
            part?.ShowInPlace(guildRanking <= RankedInGuild);
        }

        if (guildRanking <= RankedInGuild)
        {
            GuildRankBase.Sprite = GuildBattleModel.RankBaseSprite(RankingAtlas, isEnemy);
            GuildRank.Sprite = GuildBattleModel.RankTextSprite(RankingAtlas, isEnemy, guildRanking);
        }
    }
}
