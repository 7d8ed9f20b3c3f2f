/*
 * Shows the leaders of a guild with its message, and lets managers edit that message. Initialize
 * sets up the faces once and then follows the model: changed members lead to ShowLeaders, a
 * changed message to ShowMessage. Edited text goes to UpdateMessage on the model's last status.
 * The message panel and the union button are seen only for the player's own guild.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>Who leads the guild, the message that they leave for the members, and the way to its union.</summary>
public sealed class GuildTopMasterAndManagerPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildModelBase>>
{
    private const int ArticleId = 500020;

    /// <summary>The master, two sub-masters and the ace.</summary>
    [Stored]
    public UserFacePresenter[] Leaders { get; set; } = [];

    /// <summary>
    /// Runs parallel to Leaders: the same index means the same person.
    /// </summary>
    [Stored]
    public TextElement[] LeaderNames { get; set; } = [];

    [Stored]
    public InputField Comment { get; set; } = null!;

    [Stored]
    public UIElement CommentPanel { get; set; } = null!;

    /// <summary>What tells managers that they can write.</summary>
    [Stored]
    public UIElement[] CommentableMarks { get; set; } = [];

    [Stored]
    public Button GuildUnionButton { get; set; } = null!;

    [Stored]
    public UIElement IndependentUnionBadge { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> model, SceneSharedParameters sceneShared)
    {
        Array.ForEach(Leaders, leader => leader.Initialize(Unit.Default, sceneShared));
        HelpPromptButtonPresenter.Initialize(ArticleId, sceneShared);
        var isOwn = model.Follow(static status => status.IsOtherGuild).Not();
        new CompositeDisposable(
            isOwn.SubscribeToShow(CommentPanel),
            isOwn.SubscribeToShow(GuildUnionButton),
            model.Follow(static status => status.Response).Select(static guild => guild.GuildUnionId is null).SubscribeToShow(IndependentUnionBadge),
            model.Follow(static status => status.Message).Subscribe(_ => ShowMessage()),
            model.Follow(static status => status.Users.Select(_ => status)).Subscribe(ShowLeaders),
            Comment.OnEditedAsObservable(TextLimits.GuildMessage).SubscribeToSend(text => model.Value.LastStatus.UpdateMessage(text), ShowMessage),
            GuildUnionButton.SubscribeClick(sceneShared.CanUserInput, static () => GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Push)))
            .AddTo(LifetimeDisposables);

        // Reads the model when called and overwrites what stands in the field, with an empty text
        // if there is no guild status. It serves changes of the message and is also handed to
        // SubscribeToSend.
        void ShowMessage() => Comment.Text = model.Value.GuildStatus.Value?.Message.Value ?? "";
    }

    /// <summary>
    /// Gets the whole status, because the sub-masters and the manager's right are needed along with
    /// the users. It runs again when the users change.
    /// </summary>
    private void ShowLeaders(GuildStatus status)
    {
        var (users, subMasters) = (status.Users.Value, status.SubMasters);
        // The places are fixed. With a single sub-master the third is null and the ace stays
        // fourth. The ace is looked up on its own, so a master who is also the ace appears twice.
        GuildUserResponse?[] leaders =
            [Array.Find(users, static user => user.MemberType == MemberType.Master), subMasters.ElementAtOrDefault(0), subMasters.ElementAtOrDefault(1), Array.Find(users, static user => user.IsAce)];
        // Zip stops at the shortest of the three, so Leaders and LeaderNames need four entries
        // each to show everyone.
        foreach (var (leader, face, name) in leaders.Zip(Leaders, LeaderNames))
        {
            face.ShowInPlace(leader is not null);
            face.ShowUser(leader?.UserModel);
            // An empty place is cleared too, or the name from the guild shown before would remain.
            name.Text = leader?.UserModel.Name ?? "";
        }

        Comment.Interactable = status.IsManager;
        Array.ForEach(CommentableMarks, mark => mark.Show(status.IsManager));
    }
}
