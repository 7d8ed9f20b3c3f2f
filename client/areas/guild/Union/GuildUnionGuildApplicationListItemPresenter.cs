/*
 * Fills a union guild's line with its head and master, and shows one of two panels by whether the
 * guild's id is among those that agreed.
 */
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.GuildUnion.Presenters;

/// <param name="ApplyGuilds">Those that have agreed.</param>
public sealed record GuildUnionGuildApplicationListItemPresenterArgs(GuildResponse Model, long[] ApplyGuilds);

/// <summary>A guild of the union with its master, and whether it has agreed.</summary>
public sealed class GuildUnionGuildApplicationListItemPresenter : GuildHeadPresenterBase<GuildUnionGuildApplicationListItemPresenterArgs>
{
    [Stored]
    public UIElement ApprovePanel { get; set; } = null!;

    [Stored]
    public UIElement NotApprovePanel { get; set; } = null!;

    public override void Initialize(GuildUnionGuildApplicationListItemPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        // With ApplyGuilds [3, 8], guild 8 gets ApprovePanel and guild 5 gets NotApprovePanel; an
        // empty array means that nobody has agreed yet.
        var isApproved = argument.ApplyGuilds.Contains(argument.Model.GuildId);
        User.Initialize(Unit.Default, sceneShared);
        ShowHead(argument.Model, argument.Model.MasterUser);
        ApprovePanel.Show(isApproved);
        NotApprovePanel.Show(!isApproved);
    }
}
