using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.User;
using Solvane.Tools.PackedSprite;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <param name="JobId">The job in which they fought.</param>
/// <param name="Rank">1 for the best.</param>
/// <param name="IsEnemy">Whether they belong to the other guild.</param>
public sealed record GuildRankAvatarModel(UserResponse User, int JobId, int Rank, bool IsEnemy);

/// <summary>One of a guild's best in a battle, with the badge of their place.</summary>
public sealed class GuildRankAvatarPresenter : SolvanePresenterBase<GuildRankAvatarModel>
{
    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    [Stored]
    public TextElement UserName { get; set; } = null!;

    [Stored]
    public ImageElement RankImage { get; set; } = null!;

    [Stored]
    public SpriteAtlas RankAtlas { get; set; } = null!;

    /// <summary>Whether the place is written out, rather than a number in a balloon.</summary>
    [Stored]
    public bool IsTextImage { get; set; }

    public override void Initialize(GuildRankAvatarModel argument, SceneSharedParameters sceneShared)
    {
        Avatar.Flip = !argument.IsEnemy;
        Avatar.ShowLook(argument.JobId, argument.User.AvatarInfo);
        UserName.Text = argument.User.Name;
        RankImage.Sprite = IsTextImage
            ? GuildBattleModel.RankTextSprite(RankAtlas, argument.IsEnemy, argument.Rank)
            : GuildBattleModel.RankBalloonSprite(RankAtlas, argument.IsEnemy, argument.Rank);
    }
}
