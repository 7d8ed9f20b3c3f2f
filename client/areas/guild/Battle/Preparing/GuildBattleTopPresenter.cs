using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Data.GuildBattle;
using Solvane.Quorin.Features.UI.Icons;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>What the main screen of the guild battles shows, and where it leads.</summary>
public sealed class GuildBattleTopPresenter : SolvanePresenterBase<GuildBattleModel>
{
    private const int RuleArticleId = 9999;

    [Stored]
    public TextElement NextMatch { get; set; } = null!;

    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public MatchingPanelPresenterBase NoMatchViewPrefab { get; set; } = null!;

    [Stored]
    public MatchingPanelPresenterBase MatchVSViewPrefab { get; set; } = null!;

    [Stored]
    public MatchingPanelPresenterBase NoMatchLastResultViewPrefab { get; set; } = null!;

    [Stored]
    public WeeklyHistoryPresenter RankGauge { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter CurrentRoleIcon { get; set; } = null!;

    [Stored]
    public TextElement DeckName { get; set; } = null!;

    [Stored]
    public TextElement Power { get; set; } = null!;

    [Stored]
    public Button DeckChangeButton { get; set; } = null!;

    [Stored]
    public Button EntryButton { get; set; } = null!;

    [Stored]
    public TextElement EntryText { get; set; } = null!;

    [Stored]
    public Button ReserveField { get; set; } = null!;

    [Stored]
    public Button Rule { get; set; } = null!;

    [Stored]
    public Button Reward { get; set; } = null!;

    [Stored]
    public Button Stamp { get; set; } = null!;

    [Stored]
    public Button History { get; set; } = null!;

    /// <summary>Only shows the flag; the button around it changes it.</summary>
    [Stored]
    public ImprexizedToggle AutoRoleChange { get; set; } = null!;

    [Stored]
    public Button AutoRoleChangeButton { get; set; } = null!;

    [Stored]
    public ScrollViewer Scroll { get; set; } = null!;

    /// <summary>Help for those who may enter the guild.</summary>
    [Stored]
    public UIElement HelpPromptButtonPanel { get; set; } = null!;

    public MatchingPanelPresenterBase InstanceMatchPanel { get; private set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private GuildBattleModel Model { get; set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared)
    {
        Model = argument;
        var status = ApplicationContext.Current.User.UserStatusInfo;
        RankGauge.Initialize(Model, sceneShared);
        AutoRoleChange.Initialize(status.AutoChangeRole.Value);
        new CompositeDisposable(
            Model.CurrentPanelType.Subscribe(type => ShowPanel(type, sceneShared)),
            Model.Matching.SubscribeToNextBattle(NextMatch),
            Model.Matching.OfType<GuildBattleMatchingResponse>().Subscribe(ShowEntries),
            status.AutoChangeRole.Subscribe(isOn => AutoRoleChange.Selected.Value = isOn),
            status.GuidBattleDeck.Subscribe(_ => ShowDeck())).AddTo(LifetimeDisposables);

        Bind(AutoRoleChangeButton, ChangeAutoRoleChange);
        Bind(EntryButton, EnterGuild);
        Bind(ReserveField, static () => Push(new GuildBattlefieldReservationSceneArgs()));
        Bind(DeckChangeButton, static () => Push(new GuildBattleDeckSelectSceneArgs()));
        Bind(Stamp, () => Navigation.ShowPopupAsync(new RecentlyGuildBattleLoginStampSceneArgs(Model.LoginStamp.Value!)));
        Bind(History, static () => Push(new GuildBattleHistorySceneArgs()));
        Bind(Reward, () => Push(new GuildBattleRewardListSceneArgs(Model)));
        Bind(Rule, static () => Navigation.ShowPopupAsync(new HelpPopupSceneArgs(RuleArticleId, isContactUs: false) { IsArticleOnlyByHelp = true }));

        void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(sceneShared.CanUserInput, action).AddTo(LifetimeDisposables);
    }

    public void ShowDeck()
    {
        if (ApplicationContext.Current.User is { UserStatusInfo.GuidBattleDeck.Value: { } current, DeckManager: var decks })
        {
            var deck = decks.GetDeck(current.CurrentRoleType, current.GetCurrentDeckId());
            (CurrentRoleIcon.RoleType, DeckName.Text, Power.Text) = (current.CurrentRoleType, deck.Name, $"{deck.TotalParameter}");
        }
    }

    private static IObservable<Unit> Push(SceneArgsBase scene) => Navigation.NavigateAsync(scene, SceneStackOperation.Push);

    private void ShowPanel(GuildBattleModel.PanelType type, SceneSharedParameters sceneShared)
    {
        BasePanel.Clear();
        var template = type switch
        {
            GuildBattleModel.PanelType.Matched => MatchVSViewPrefab,
            GuildBattleModel.PanelType.NoMatchLastResult => NoMatchLastResultViewPrefab,
            _ => NoMatchViewPrefab,
        };
        InstanceMatchPanel = BasePanel.AddCopy(template.SceneObject, 0).GetComponent<MatchingPanelPresenterBase>()!;
        InstanceMatchPanel.Initialize(Model, sceneShared);
    }

    private void ShowEntries(GuildBattleMatchingResponse match)
    {
        var (most, entries) = (GuildBattleParameterMasterCache.EntryNumByDay, new[] { match.Guild.BattleEntry1, match.Guild.BattleEntry2 }.Count(static entry => entry > 0));
        EntryText.Text = Term.GuildBattle.EntryCount.GetTermFormat(Math.Min(most, entries), most);
        var self = Array.Find(match.Guild.Users ?? [], static member => member.Uid == ApplicationContext.Current.Uid);
        var mayEnter = self is { MemberType: not MemberType.Member };
        EntryButton.Show(mayEnter);
        HelpPromptButtonPanel.Show(mayEnter);
        EntryButton.GetComponent<ImprexApplier>()!.SwitchPattern(match.MatchingStatus.IsMatched() ? ImprexPattern.Secondary : ImprexPattern.Primary);
    }

    private IObservable<Unit> ChangeAutoRoleChange()
    {
        var flag = ApplicationContext.Current.User.UserStatusInfo.AutoChangeRole;
        return Model.UpdateAutoChangeRole(!flag.Value).TellRefusal().SelectMany(_ =>
            GuildDialogs.Tell(Term.GuildBattle.AutoChangeRoleCaption, flag.Value ? Term.GuildBattle.AutoChangeRoleOnMessage : Term.GuildBattle.AutoChangeRoleOffMessage));
    }

    private IObservable<Unit> EnterGuild() => Model.Matching.Value!.MatchingStatus.IsMatched()
        ? GuildDialogs.Tell(Term.GuildBattle.Entry, Term.GuildBattle.DenyChangedByMatched)
        : GuildModel.Instance().Initialize(withUnion: false)
            .SelectMany(static _ => GuildModel.Instance().GuildStatus.Value is { } guild
                ? Navigation.PopupAsync<bool>(new GuildBattleEntrySceneArgs([.. new[] { guild.BattleEntry1.Value, guild.BattleEntry2.Value }.Where(static entry => entry != 0)]))
                : Observable.Return(false))
            .SelectMany(hasChanged => hasChanged ? Model.Refresh() : Observable.ReturnUnit());
}
