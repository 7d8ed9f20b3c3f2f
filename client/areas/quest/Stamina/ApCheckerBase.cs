using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Ap;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Asks the server whether a battle may begin. A player who is short of stamina is offered more, and then it asks again.</summary>
public abstract class ApCheckerBase(int questId, QuestDifficulty difficulty, bool isTicketFree, QuestDropBoostStatus? boostStatus)
{
    /// <summary>Those that stamina doesn't mend, the weightiest first.</summary>
    private static readonly QuestApStatus[] refusals =
    [
        QuestApStatus.ChangingRequiredCost,
        QuestApStatus.ClosedEventQuest,
        QuestApStatus.ReachingCountLimitation,
        QuestApStatus.NotEnougthTickets,
        QuestApStatus.IrrecoverableAndNotEnougthAp,
    ];

    public int QuestId => questId;

    public QuestDifficulty Difficulty => difficulty;

    public bool IsTicketFree => isTicketFree;

    public QuestDropBoostStatus BoostStatus { get; } = boostStatus ?? QuestDropBoostStatus.None;

    protected static INavigationService Navigation => NavigationService.Current;

    protected virtual bool WithFooterOnShop => true;

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>Gives one value when the attempt is over, however it ends.</summary>
    public IObservable<Unit> CheckApAndNavigateAsync() => Observable.Defer(CheckApAsync)
        .SelectMany(statuses => statuses.All(static player => player.Status == QuestApStatus.Enough)
            ? BeginAsync([.. statuses.Select(static player => player.Uid)])
            : refusals.Where(refusal => statuses.Any(player => player.Status == refusal)).Select(OnFailAsync).FirstOrDefault() ?? OfferItemAsync())
        .DefaultIfEmpty();

    protected abstract IObservable<Unit> OnSuccessAsync(uint[] checkPassedUids);

    /// <summary>Tells the player why not.</summary>
    protected virtual IObservable<Unit> OnFailAsync(QuestApStatus status)
    {
        var (title, body) = status switch
        {
            QuestApStatus.ReachingCountLimitation => (Term.Quest.ReachedCountLimitationTitle, Term.Quest.ReachedCountLimitationText2),
            QuestApStatus.IrrecoverableAndNotEnougthAp => (Term.Quest.ApShortageTitle, Term.Quest.ApShortageText),
            _ when IsClosed(status) => (Term.Quest.LobbyForceDepartingTitle, Term.Quest.EventQuestClosedText),
            _ => (Term.Quest.ReferenceQuestFailureLotTitle, Term.Quest.ReferenceQuestFailureLotText),
        };
        return Navigation.TellAsync(title, body);
    }

    /// <summary>One status for each player concerned.</summary>
    protected abstract IObservable<QuestApStatusResponse[]> CheckApAsync();

    /// <summary>The check of a player who goes alone. It also tells the server how they mean to pay.</summary>
    protected IObservable<QuestApStatusResponse[]> RegisterAsync(uint hostUid, QuestStartType startType) => new SolvaneClient().Quest
        .CheckApAndRegisterQuestBattleExecutingAsync(hostUid, QuestId, Difficulty, startType, BoostStatus.ApBoostEffectValue, BoostStatus.BoostItemId)
        .Select(static status => new[] { status });

    protected bool IsClosed(QuestApStatus status) => status == QuestApStatus.ClosedEventQuest || (status == QuestApStatus.NotEnougthTickets && !IsTicketFree);

    /// <summary>The way into a battle outlives the screen that it starts from, or its cover would stay for ever.</summary>
    private IObservable<Unit> BeginAsync(uint[] checkPassedUids) => OnSuccessAsync(checkPassedUids).PublishLast().AutoConnect();

    private IObservable<Unit> OfferItemAsync() => Navigation.PopupAsync<HealApByType?>(new QuestApHealByItemPopupSceneArgs()).SelectMany(choice => choice switch
    {
        HealApByType.Item => HealAsync(new SolvaneClient().Quest.HealApByItemAsync(QuestApPopup.GetApHealItemMaster().ItemId, 1)),
        HealApByType.Jewel => OfferJewelsAsync(),
        HealApByType.GilShop => Navigation.NavigateAsync(new ShopListSceneArgs(DefaultShopIds.GilShop, WithFooterOnShop)),
        _ => Observable.ReturnUnit(),
    });

    private IObservable<Unit> OfferJewelsAsync() => Navigation.PopupAsync<HealApByType?>(new QuestApHealByJewelPopupSceneArgs()).SelectMany(choice => choice switch
    {
        HealApByType.Jewel => HealAsync(new SolvaneClient().Quest.HealApByJewelAsync()),
        HealApByType.JewelShop => PaymentShop.ShowSelectAgePopupForJewelShopAsync(WithFooterOnShop),
        _ => Observable.ReturnUnit(),
    });

    private IObservable<Unit> HealAsync(IObservable<QuestApHealResultResponse> call) => call
        .Do(static reply =>
        {
            User.UserStatusInfo.UserAp.UpdateByResponse(reply.AfterAp);
            if (reply.UserItems is not null)
            {
                User.UserItems.RegisterCache(reply.UserItems);
            }

            if (reply.UserJewel is not null)
            {
                User.UserJewel.UpdateByResponse(reply.UserJewel);
            }
        })
        .SelectMany(static _ => Navigation.ShowPopupAsync(new QuestApHealResultPopupSceneArgs()))
        .SelectMany(_ => CheckApAndNavigateAsync());
}
