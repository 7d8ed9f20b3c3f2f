using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>The host chooses how strong a deck may be.</summary>
public sealed class ColosseumTotalPowerCapSelectScene : ColosseumSceneBase
{
    private readonly ReactiveProperty<ColosseumPowerLimit> selectedPowerCap = new();

    private ColosseumPowerLimit[] powerCaps = [];

    [Stored]
    public PanelBase ToggleButtonParent { get; set; } = null!;

    [Stored]
    public ColosseumTotalCapSelectToggleButtonPresenter ToggleButtonPrefab { get; set; } = null!;

    [Stored]
    public Button SubmitButton { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => false;

    protected override void InitializeCore() => Link(SubmitButton, () => new ColosseumFriendBattleCodeCreateSceneArgs(selectedPowerCap.Value));

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : new SolvaneClient().Colosseum.GetFriendBattlePowerLimitsAsync().Do(reply => powerCaps = [.. reply.OrderDescending()]).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            selectedPowerCap.Value = powerCaps.FirstOrDefault(ColosseumPowerLimit.None);
            ToggleButtonParent.Refill(ToggleButtonPrefab, powerCaps.Index().Select(row => new ColosseumTotalCapSelectToggleButtonPresenterArgs(selectedPowerCap, row.Item, powerCaps.Length - row.Index)), SceneShared);
        }
    }
}

/// <param name="SelectedPowerCap">The one that is chosen.</param>
/// <param name="MyPowerCap">The one that the row stands for.</param>
/// <param name="Strength">Its place among all, from 1 for the lowest.</param>
public sealed record ColosseumTotalCapSelectToggleButtonPresenterArgs(ReactiveProperty<ColosseumPowerLimit> SelectedPowerCap, ColosseumPowerLimit MyPowerCap, int Strength);

public sealed class ColosseumTotalCapSelectToggleButtonPresenter : SolvanePresenterBase<ColosseumTotalCapSelectToggleButtonPresenterArgs>
{
    [Stored]
    public TextElement CapText { get; set; } = null!;

    [Stored]
    public UIElement CheckMark { get; set; } = null!;

    [Stored]
    public ImageElement Emblem { get; set; } = null!;

    /// <summary>From the lowest cap to the highest.</summary>
    [Stored]
    public Sprite[] Emblems { get; set; } = [];

    public override void Initialize(ColosseumTotalCapSelectToggleButtonPresenterArgs args, SceneSharedParameters sceneShared)
    {
        CapText.Text = args.MyPowerCap.ToLabelText();
        Emblem.Sprite = Emblems[Math.Min(args.Strength, Emblems.Length) - 1];
        args.SelectedPowerCap.Select(cap => cap == args.MyPowerCap).SubscribeToShow(CheckMark).AddTo(LifetimeDisposables);
        GetComponent<Button>()!.SubscribeTap(sceneShared.CanUserInput, () => args.SelectedPowerCap.Value = args.MyPowerCap).AddTo(LifetimeDisposables);
    }
}

public sealed class ColosseumFriendBattleCodeCreateSceneArgs(ColosseumPowerLimit selectedPowerCap) : SolvaneSceneArgsBase(SceneNames.ColosseumFriendBattleCodeCreate)
{
    public ColosseumPowerLimit SelectedPowerCap => selectedPowerCap;
}

/// <summary>The host waits here with the code. Leaving closes the room, unless it is to invite somebody. It never outlives the screen.</summary>
public sealed class ColosseumFriendBattleCodeCreateScene : ColosseumSceneBase
{
    private bool isInviting;

    [Stored]
    private TextElement _battleCodeText = null!;

    [Stored]
    private TextElement _powerLimitText = null!;

    [Stored]
    private Button _inviteButton = null!;

    [Stored]
    private Button _cancelButton = null!;

    [Stored]
    private AvatarView _avatar = null!;

    private static ColosseumFriendBattleLobby Lobby => ApplicationContext.Current.ColosseumFriendBattleLobbyRoom;

    /// <summary>There is no room. Somebody who has just been invited may have come meanwhile, and taken it with them.</summary>
    private bool IsClosed => !isInviting && Lobby.CurrentCode.Length == 0;

    /// <summary>The host is here, or chooses whom to invite.</summary>
    private bool IsAttended => Navigation.CurrentScene.Value is var scene && (scene == this || (isInviting && scene is InvitationTalkListScene));

    private ColosseumPowerLimit Cap => ((ColosseumFriendBattleCodeCreateSceneArgs)RawArg!).SelectedPowerCap;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (IsClosed)
        {
            ColosseumDialogs.WhenSettled()
                .SelectMany(static _ => ColosseumDialogs.TellAsync(Term.Shared.ConnectFailureTitle.GetTerm(), Term.Shared.ConnectFailureText.GetTerm()))
                .SelectMany(static _ => LeaveForTop()).Subscribe().AddTo(LifetimeDisposables);
        }

        isInviting = false;
    }

    public override IObservable<bool> Leaving(bool keepCurrentScene) => isInviting || keepCurrentScene || Lobby.CurrentCode.Length == 0
        ? base.Leaving(keepCurrentScene)
        : ColosseumDialogs.AskAsync("停止募集", "將停止募集\n\n確定嗎？", Term.Shared.Close.GetTerm()).SelectMany(static stops => stops ? Lobby.TryLeaveRoom() : Observable.Return(false));

    protected override void InitializeCore()
    {
        Disposable.Create(Lobby.DeleteRoom).AddTo(LifetimeDisposables);
        BindClick(_cancelButton, static () => Lobby.TryLeaveRoom().SelectMany(static isRemoved => isRemoved ? LeaveForTop() : Observable.ReturnUnit()));
        Link(_inviteButton, () =>
        {
            isInviting = true;
            return new InvitationTalkListSceneArgs(InvitationTalkListType.ColosseumFriendBattle, ColosseumFriendBattle.InviteAsync);
        });
    }

    /// <summary>Whoever has closed their room to look elsewhere waits in a new one afterwards.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        isInviting &= arrival == Arrival.Back;
        return arrival == Arrival.Anew || IsClosed ? Lobby.CreateRoomAsync(Cap, LeaveOnDisconnect) : Observable.ReturnUnit();
    }

    protected override void Fill(Arrival arrival) =>
        (_battleCodeText.Text, _powerLimitText.Text, _avatar.JobId) = (Lobby.CurrentCode, Cap.ToLabelText(), Context.ColosseumDeck.GetOperationDeck().Job.JobId);

    /// <summary>Who is elsewhere by then stays there, and waits in a new room if they return.</summary>
    private void LeaveOnDisconnect()
    {
        if (IsAttended)
        {
            Navigation.TellAsync(Term.Shared.ConnectFailureTitle, Term.Colosseum.DisconnectedServer).Where(_ => IsAttended)
                .Do(_ => isInviting = false)
                .SelectMany(_ => GlobalBack(GlobalBackType.TitleBar))
                .Subscribe().AddTo(LifetimeDisposables);
        }

        isInviting &= IsAttended;
    }

    private static IObservable<Unit> LeaveForTop() => Navigation.NavigateAsync(new ColosseumTopSceneArgs(), SceneStackOperation.Clear);
}

public sealed class ColosseumFriendBattleCodeInputScene : ArgumentPopupSceneBase<ColosseumFriendBattleCodeInputSceneArgs>
{
    private const int ShortestCode = 5;

    [Stored]
    private InputField _codeInputField = null!;

    [Stored]
    private Button _okButton = null!;

    [Stored]
    private Button _cacnelButton = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(_cacnelButton);
        _codeInputField.OnValueChangedAsObservable().Subscribe(code => _okButton.Interactable = code.Length >= ShortestCode).AddTo(LifetimeDisposables);
        BindClick(_okButton, () => ColosseumFriendBattle.JoinFriendBattleAsync(_codeInputField.Text, fromTalk: false));
    }

    protected override void Fill(ColosseumFriendBattleCodeInputSceneArgs args) => (_codeInputField.Text, _okButton.Interactable) = ("", false);
}
