using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The deck with which the player fights for the guild in one role.</summary>
public sealed class GuildBattleDeckContentDeckEditScene : GuildBattleSceneBase
{
    [Stored]
    public RoleDeckEditPresenter Deck { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooterButtons => false;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    private GuildBattleDeckContentDeckEditSceneArgs Args => RawArg as GuildBattleDeckContentDeckEditSceneArgs ?? new(RoleType.Fighter);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        Deck.PlayRecommendInfoAnimation();

        return base.Enter(options);
    }

    protected override void InitializeCore() =>
        Deck.Initialize(static role => NavigationService.Current.NavigateAsync(new GuildBattleContentDeckSelectSceneArgs(role), SceneStackOperation.Push), SceneShared);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => (arrival == Arrival.Back && !Decks.ShouldUpdateByServerData ? Observable.ReturnUnit() : Decks.UpdateDeckManager().ToUnit())
            .Do(_ => Open(arrival == Arrival.Back ? null : Args.InitialTab))
            .SelectMany(_ => base.ArriveAsync(arrival));

    protected override IObservable<Unit> RenewAsync() => Observable.ReturnUnit().Do(_ => Deck.Reload());

    protected override void Fill(Arrival arrival) => Deck.Reload();

    private void Open(DeckTabType? firstTab) =>
        Deck.Open(Decks.GetDeck(Args.RoleType, ApplicationContext.Current.User.UserStatusInfo.GuidBattleDeck.Value!.GetDeckIdByRole(Args.RoleType)), firstTab);
}

/// <summary>A role's decks, one of which is to fight for the guild.</summary>
public sealed class GuildBattleContentDeckSelectScene : RoleDeckSelectSceneBase
{
    [Stored]
    public DeckChangeAnimationPresenter ChangeAnimation { get; set; } = null!;

    protected override (RoleType Role, int DeckId) Current => (Role, ApplicationContext.Current.User.UserStatusInfo.GuidBattleDeck.Value!.GetDeckIdByRole(Role));

    private RoleType Role => ((GuildBattleContentDeckSelectSceneArgs)RawArg!).RoleType;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => GuildBattleSceneBase.ShowArena(this);

    protected override IObservable<Unit> Choose(RoleType role, int deckId) => new SolvaneClient().GuildBattle.UpdateGuildBattleDeckAsync(role, deckId)
        .Do(reply =>
        {
            ApplicationContext.Current.User.UserStatusInfo.UpdateByResponse(reply);
            SelectingDeck.Value = (role, deckId);
        })
        .SelectMany(_ => ChangeAnimation.PlayAnimation());
}
