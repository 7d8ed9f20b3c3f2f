/*
 * Shows guild members as strolling avatars and the battle time of the guild's first entry. The
 * base class gets the members through ToResponse and their user data through ToUserResponse. A tap
 * stops the strolling while the avatar plays its glad motion, and the count of its loops decides
 * when it goes back to waiting.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The yard in which some members stroll, with the time of the guild's battle. They are glad to be tapped.</summary>
public sealed class GuildLobbyPresenter : AvatarLobbyPresenterBase<IReadOnlyReactiveProperty<GuildModelBase>, GuildUserResponse>
{
    /// <summary>
    /// The motion ends at the first count above this, so a count of 3 ends it while 1 and 2 do not.
    /// </summary>
    private const int GladRounds = 2;

    /// <summary>
    /// Holds the reactions to taps apart from the lifetime subscriptions, so that they can be
    /// dropped while the presenter lives on.
    /// </summary>
    private readonly CompositeDisposable reactions = [];

    [Stored]
    public TextElement BattleTime1 { get; set; } = null!;

    /// <summary>
    /// GuildTopScene calls InitializeAvatar itself, on entering and when the guild changes.
    /// </summary>
    protected override bool AutoUpdate => false;

    protected override string AvatarKey => "Solvane.Quorin.Components.Presenters.Guild.GuildLobbyPresenter";

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> argument, SceneSharedParameters sceneShared)
    {
        base.Initialize(argument, sceneShared);
        reactions.AddTo(LifetimeDisposables);
        Model.Follow(static status => status.FirstEntry).Select(static entry => GuildTexts.OfEntry(entry))
            .SubscribeToText(BattleTime1).AddTo(LifetimeDisposables);
    }

    protected override IObservable<GuildUserResponse[]> ToResponse() => Model.Follow(static status => status.Users);

    protected override UserResponse ToUserResponse(GuildUserResponse response) => response.UserModel;

    protected override void AvatarTouchAction(AvatarFigure instance, int index)
    {
        var rounds = new Subject<int>();
        // Must be subscribed before PlayAction gets the subject, because a Subject does not repeat
        // earlier counts to late listeners.
        rounds.FirstOrDefaultAsync(static round => round > GladRounds)
            .Do(_ => instance.AvatarAction.PlayAction(LotWaitMotion(), true))
            .Ensure(() => IsMovable = true)
            .Subscribe()
            .AddTo(reactions);
        IsMovable = false;
        instance.AvatarAction.PlayAction(AvatarActionState.Glad, true, loopCountObserver: rounds);
    }

    /// <summary>
    /// Clear, unlike Dispose, leaves the collection usable, so later taps can add to it again.
    /// </summary>
    protected override void CorrectAvatarProcess(AvatarFigure avatar) => reactions.Clear();
}
