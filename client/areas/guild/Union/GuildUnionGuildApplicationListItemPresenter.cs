using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.GuildUnion.Presenters;

/// <param name="ApplyGuilds">Those that have agreed.</param>
public sealed record GuildUnionGuildApplicationListItemPresenterArgs(GuildResponse Model, long[] ApplyGuilds);

/// <summary>A guild of the union with its master, and whether it has agreed.</summary>
public sealed class GuildUnionGuildApplicationListItemPresenter : SolvanePresenterBase<GuildUnionGuildApplicationListItemPresenterArgs>
{
    [Stored]
    public TextElement GuildName { get; set; } = null!;

    [Stored]
    public ImageElement RankImage { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankIcons { get; set; } = null!;

    [Stored]
    public UserFacePresenter User { get; set; } = null!;

    [Stored]
    public TextElement Numbers { get; set; } = null!;

    [Stored]
    public UIElement ApprovePanel { get; set; } = null!;

    [Stored]
    public UIElement NotApprovePanel { get; set; } = null!;

    public override void Initialize(GuildUnionGuildApplicationListItemPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var (guild, isApproved) = (argument.Model, argument.ApplyGuilds.Contains(argument.Model.GuildId));
        User.Initialize(Unit.Default, sceneShared);
        User.ShowUser(guild.MasterUser);
        RankImage.Sprite = RankIcons.GetIconByRank(guild.GuildRank);
        (GuildName.Text, Numbers.Text) = (guild.Name, GuildTexts.OfNumbers(guild));
        ApprovePanel.Show(isApproved);
        NotApprovePanel.Show(!isApproved);
    }
}
