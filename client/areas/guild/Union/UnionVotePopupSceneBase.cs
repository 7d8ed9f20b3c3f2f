using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.GuildUnion.Presenters;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

/// <summary>The parts of a popup in which a union's guilds decide about one guild.</summary>
public sealed class UnionVote : ScriptComponent
{
    [Stored]
    public PanelBase CardPanel { get; set; } = null!;

    [Stored]
    public GuildListItemPresenter CardPrefab { get; set; } = null!;

    [Stored]
    public UIElement OthersPanel { get; set; } = null!;

    [Stored]
    public PanelBase Others { get; set; } = null!;

    [Stored]
    public GuildUnionGuildApplicationListItemPresenter RowPrefab { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public Button UnionDeclineButton { get; set; } = null!;

    [Stored]
    public Button UnionApproveButton { get; set; } = null!;

    [Stored]
    public Button UnionCancelButton { get; set; } = null!;
}

/// <summary>Shows the guild that a vote is about and how the others have voted, and lets the player's guild agree or think again.</summary>
public abstract class UnionVotePopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public UnionVote Vote { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(Vote.CloseButton, Close);
        BindClick(Vote.UnionApproveButton, Approve);
        BindClick(Vote.UnionCancelButton, () => CancelApproval().Do(_ => ShowOwnApproval(false)));
    }

    protected abstract IObservable<Unit> Approve();

    protected abstract IObservable<Unit> CancelApproval();

    protected virtual IObservable<Unit> Close() => CloseAsync(Unit.Default);

    protected void ShowVote(GuildResponse target, MessaseType message, GuildUnionResponse union, long[] applyGuilds)
    {
        var own = GuildUnionModel.OwnGuildIn(union)!;
        var others = Array.FindAll(union.Guilds, guild => guild != own && !union.RemoveTargettableGuilds.Contains(guild.GuildId));
        Vote.CardPanel.Refill(Vote.CardPrefab, [target], (card, guild) => card.Initialize(
            new() { Model = guild, MessaseType = message, DefaultApeal = Term.Guild.GuildUnionApealCommentDeafult, Button = ButtonSetting.None }, SceneShared));
        Vote.OthersPanel.Show(others.Length > 0);
        Vote.Others.Refill(Vote.RowPrefab, others, (row, guild) => row.Initialize(new(guild, applyGuilds), SceneShared));
        ShowOwnApproval(applyGuilds.Contains(own.GuildId));
    }

    protected void ShowOwnApproval(bool isGiven)
    {
        Vote.UnionApproveButton.Show(!isGiven);
        Vote.UnionCancelButton.Show(isGiven);
    }
}
