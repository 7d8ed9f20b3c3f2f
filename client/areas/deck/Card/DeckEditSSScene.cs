using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckEditSSSceneArgs() : SceneArgsBase(SceneNames.DeckEditSS);

/// <summary>The player and their current deck on one card, of which a picture is kept.</summary>
public sealed class DeckEditSSScene : CampSceneBase
{
    private const double PoseSeconds = 0.5;
    private const double AdmireSeconds = 1;

    private static readonly Logger logger = new(nameof(DeckEditSSScene));

    private readonly ReactiveProperty<DeckBase> deck = new();

    [Stored]
    private TextElement nameText = null!;

    [Stored]
    private TextElement rankText = null!;

    [Stored]
    private TextElement luckText = null!;

    [Stored]
    private AvatarView avatar = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    private RoleIconMiniSetter roleIcon = null!;

    [Stored]
    private DynamicImage rankIcon = null!;

    [Stored]
    private TextElement rankNameText = null!;

    [Stored]
    private TextElement jobMasterLevel1NumText = null!;

    [Stored]
    private TextElement jobMasterLevel2NumText = null!;

    [Stored]
    private DeckEditSSPresenter deckEditSSPresenter = null!;

    /// <summary>Darkens the card behind either popup.</summary>
    [Stored]
    private UIElement popupBasePanel = null!;

    [Stored]
    private DeckEditSSPopupPresenter deckEditSSPopupPresenter = null!;

    [Stored]
    private UIElement popupFinishPanel = null!;

    [Stored]
    private TextElement deckEditSSFinishTitleText = null!;

    [Stored]
    private TextElement deckEditSSFinishDescText = null!;

    [Stored]
    private Button finishButton = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override IObservable<Unit> OnEnter(NavigationOptions options) =>
        Observable.WhenAll(base.OnEnter(options), MoveSettings("PopupEnter"));

    /// <summary>Yields whether the picture was saved.</summary>
    public IObservable<bool> TakeStatusScreenShot() => Observable.Timer(PoseSeconds)
        .Do(static _ => SolvaneAudioPlayer.SE.Play("SE_0006"))
        .SelectMany(static _ => ScreenShot.TakeScreenShot())
        .Select(static _ => true)
        .Catch(static (Exception error) =>
        {
            logger.Warning($"The picture wasn't saved: {error.Message}");
            return Observable.Return(false);
        })
        .Delay(AdmireSeconds);

    protected override void InitializeCore()
    {
        deck.Value = ApplicationContext.Current.User.DeckManager.GetCurrentDeck();
        deckEditSSPresenter.Initialize(new(deck), SceneShared);
        deckEditSSPopupPresenter.Initialize(Unit.Default, SceneShared);
        BindClick(deckEditSSPopupPresenter.OkButton, CaptureAsync);
        foreach (var button in new[] { deckEditSSPopupPresenter.CancelButton, finishButton })
        {
            BindClick(button, static () => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit());
        }
    }

    protected override bool CanGlobalBackCore() => true;

    /// <summary>The card isn't shown without an answer about the player's guild.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => GuildModel.CreateForUseOtherPage().Initialize(withUnion: false);

    protected override void Fill(Arrival arrival)
    {
        UpdateStatusText();
    }

    private IObservable<Unit> CaptureAsync() => MoveSettings("PopupLeave").SelectMany(_ =>
    {
        ShowPopup(null);
        return TakeStatusScreenShot();
    }).Do(isSaved =>
    {
        deckEditSSFinishTitleText.Text = (isSaved ? Term.Deck.AppealSettingFinishTitle : Term.Deck.AppealSettingFinishErrorTitle).GetTerm();
        deckEditSSFinishDescText.Text = (isSaved ? Term.Deck.AppealSettingFinishDescription : Term.Deck.AppealSettingFinishErrorDescription).GetTerm();
        ShowPopup(popupFinishPanel);
        popupFinishPanel.PlayCampAnimation("PopupEnter").Subscribe().AddTo(LifetimeDisposables);
    }).ToUnit();

    private IObservable<Unit> MoveSettings(string animation) => deckEditSSPopupPresenter.GetComponent<UIElement>()!.PlayCampAnimation(animation);

    private void ShowPopup(Component? popup)
    {
        popupBasePanel.Show(popup is not null);
        deckEditSSPopupPresenter.Show(popup == deckEditSSPopupPresenter);
        popupFinishPanel.Show(popup == popupFinishPanel);
    }

    private void UpdateStatusText()
    {
        var user = ApplicationContext.Current.User;
        var (shown, jobs) = (user.DeckManager.GetCurrentDeck(), user.JobInfo.Jobs.Values);
        deck.SetValueAndForceNotify(shown);
        (nameText.Text, rankText.Text, luckText.Text) = (user.UserInfo.Name.Value.ToPlainText(), $"{user.UserStatusInfo.Level.Value}", $"{shown.TotalLuckNum}");
        (avatar.JobId, jobNameText.Text, roleIcon.RoleType) = (shown.Job.JobId, shown.Job.JobName, shown.RoleType);
        jobMasterLevel1NumText.Text = $"x{jobs.Count(static job => job.MasterLevel != JobMasterLevel.NotMastered)}";
        jobMasterLevel2NumText.Text = $"x{jobs.Count(static job => job.MasterLevel == JobMasterLevel.FullyMastered)}";
        deckEditSSPopupPresenter.SetComment("");
        ShowPopup(deckEditSSPopupPresenter);

        var league = ApplicationContext.Current.ColosseumInfo!.ColosseumUser.CurrentRank;
        rankNameText.Text = league.Name;
        if (league.Icon is { } icon)
        {
            rankIcon.Bind(icon.LoadSpriteAsync());
        }
    }
}
