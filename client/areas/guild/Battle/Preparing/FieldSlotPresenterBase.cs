using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>One of a field's four places, and who has it. Its argument tells each change. What its button does depends on the player's rights.</summary>
public abstract class FieldSlotPresenterBase<TPlace> : SolvanePresenterBase<IObservable<TPlace>>
    where TPlace : class
{
    [Stored]
    public UserFacePresenter User { get; set; } = null!;

    [Stored]
    public TextElement UserRank { get; set; } = null!;

    [Stored]
    public TextElement Power { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public Button ReserveButton { get; set; } = null!;

    [Stored]
    public TextElement ReserveButtonText { get; set; } = null!;

    [Stored]
    public UIElement ReservedPanel { get; set; } = null!;

    [Stored]
    public UIElement UnreservedPanel { get; set; } = null!;

    /// <summary>Who has the place; none if it is free.</summary>
    protected UserResponse? UserInfo { get; private set; }

    protected bool IsOwn => UserInfo?.Uid == ApplicationContext.Current.Uid;

    protected TPlace Place { get; private set; } = null!;

    public override void Initialize(IObservable<TPlace> places, SceneSharedParameters sceneShared)
    {
        User.Initialize(Unit.Default, sceneShared);
        new CompositeDisposable(
            places.Subscribe(place =>
            {
                Place = place;
                Show();
            }),
            ReserveButton.SubscribeClick(sceneShared.CanUserInput, Act)).AddTo(LifetimeDisposables);
    }

    /// <summary>Shows what has become of the place.</summary>
    protected abstract void Show();

    /// <summary>What the button does.</summary>
    protected abstract IObservable<Unit> Act();

    protected void ShowUser(UserResponse? user, int jobId, RoleType role)
    {
        UserInfo = user;
        ReservedPanel.Show(user is not null);
        UnreservedPanel.Show(user is null);
        User.ShowUser(user, jobId, role);
        (UserRank.Text, Message.Text) = ($"Lv{user?.Level}", user?.UserMessage ?? "");
    }

    /// <summary>Managers give places away; others take a free one, or ask for another's.</summary>
    protected void ShowAction(Enum take, Enum? giveUp)
    {
        ReserveButton.ShowInPlace(!IsOwn || giveUp is not null);
        ReserveButtonText.Text = (IsOwn ? giveUp ?? take : UserInfo is not null || GuildModel.IsManager ? Term.GuildBattle.ChangeButton : take).GetTerm();
        ReserveButton.GetComponent<ImprexApplier>()!.SwitchPattern(IsOwn ? ImprexPattern.Tertiary : ImprexPattern.Primary);
    }
}
