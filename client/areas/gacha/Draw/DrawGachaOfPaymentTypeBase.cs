using Solvane.Quorin.Areas.Gacha.GachaButton;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaButton.DrawGachaOfPaymentType;

/// <summary>One gacha: what it costs, and how a draw is confirmed, sent and shown.</summary>
public abstract class DrawGachaOfPaymentTypeBase(GachaOffer offer, GachaResponse response)
{
    public int GachaId => response.GachaId;

    public string GachaName => response.Name;

    public string GachaDesc => response.Desc;

    public int LotCount => response.LotCount;

    /// <summary>None for a gacha without a limit.</summary>
    public int? LimitedRemainCount => response.RemainDrawableCount;

    /// <summary>The one for the next draw, if there is any.</summary>
    public SpecialPriceGachaRespense? CurrentSpecialPrice => GetCurrentSpecialPrice(response, DrawCount);

    public int Cost => CurrentSpecialPrice?.Cost ?? response.Cost;

    /// <summary>It could be drawn once, and has been.</summary>
    public virtual bool IsDrawn => false;

    /// <summary>What its button says of the price.</summary>
    public virtual string PriceText => Cost == 0 ? "免費" : $"{Cost}";

    /// <summary>What the player has to pay with.</summary>
    public virtual long PassesionCount => Currency.Of(Category)!.Held(User);

    public bool CanGacha => PassesionCount >= Cost;

    public string PaymentItemName => Category.ToTermText();

    public string Unit => Category.GetUnit();

    protected static UserModel User => ApplicationContext.Current.User;

    protected static INavigationService Navigation => NavigationService.Current;

    protected int? TicketId => response.TicketId;

    /// <summary>The most draws at a time.</summary>
    protected virtual int MostAtOnce => GachaConfirmPopupSceneArgs.MostDraws;

    /// <summary>What the question before several results calls the currency.</summary>
    protected virtual string CurrencyName => PaymentItemName;

    /// <summary>Ends every question.</summary>
    protected virtual string Remark => "";

    protected virtual Term.Gacha ShortageTerm => Term.Gacha.DefaultCostShorageMessage;

    /// <summary>The highest stage of each SSR character that the selection gives.</summary>
    protected Dictionary<int, int> MaxEvolutionCountBySSRCharacterGroupId => field ??= offer.Selection.DrawDetailLists
        .Where(static prize => prize.ObjectCategory == ObjectCategory.Character)
        .Select(static prize => CharacterMasterCache.ByCharacterId[prize.ObjectId])
        .Where(static master => master.Rank == CharacterRank.SSR)
        .GroupBy(static master => master.CharacterGroupId)
        .ToDictionary(static stages => stages.Key, static stages => stages.Max(static master => master.EvolutionCount));

    /// <summary>Whether none of the selection's SSR characters would bring the player any further.</summary>
    protected bool IsAllSSRCharacterSkillMax => MaxEvolutionCountBySSRCharacterGroupId.All(static best =>
        User.CharacterList.GetCharacterByGroupId(best.Key) is { } own && own.RawSkillLevel == own.MaxRawSkillLevel && own.EvolutionCount >= best.Value);

    private ObjectCategory Category => response.PaymentType.ToObjectCategory();

    private int DrawCount => offer.UserInfo.DrawCountByGachaId.Value.GetValueOrDefault(GachaId);

    public static DrawGachaOfPaymentTypeBase Create(GachaOffer offer, GachaResponse response) => response.PaymentType switch
    {
        ShopPaymentType.Gil => new GilGacha(offer, response),
        ShopPaymentType.Medal => new MedalGacha(offer, response),
        ShopPaymentType.GachaPoint => new GachaPointGacha(offer, response),
        ShopPaymentType.GachaTicket => new GachaTicketGacha(offer, response),
        ShopPaymentType.Jewel when ApplicationContext.Current.Tutorial is { IsGachaTutorial: true } => new TutorialJewelGacha(offer, response),
        ShopPaymentType.Jewel => new JewelGacha(offer, response),
        ShopPaymentType.PaidJewel => new PayJewelGacha(offer, response),
        _ => throw new ArgumentOutOfRangeException(nameof(response), response.PaymentType, "No gacha is paid with this."),
    };

    public static SpecialPriceGachaRespense? GetCurrentSpecialPrice(GachaResponse response, int drawCount) =>
        response.SpecialPriceGachaButtons?.FirstOrDefault(price => price.CountFrom <= drawCount + 1 && drawCount + 1 <= price.CountTo);

    /// <summary>Asks, draws and goes on to the show. Gives one value whether or not the player has agreed. A message that closes the question counts as no.</summary>
    public IObservable<Unit> DrawGacha() => Observable.Defer(BeforeAlert)
        .Where(static goesOn => goesOn)
        .SelectMany(_ => BeforeConfirm())
        .Where(static answer => answer is { Result: true })
        .SelectMany(GachaConfirmAfterNavigation)
        .LastOrDefaultAsync();

    /// <summary>Warns a player who has nothing left to gain from the rarest. True means go on.</summary>
    public virtual IObservable<bool> BeforeAlert() => MaxEvolutionCountBySSRCharacterGroupId.Count > 0 && IsAllSSRCharacterSkillMax
        ? AskAsync(Term.Gacha.AllSSRCharacterSkillMaxPopupMessage.GetTerm(), Term.Gacha.GachaDraw, Term.Gacha.AllSSRCharacterSkillMaxPopupTitle.GetTerm())
        : Observable.Return(true);

    public virtual IObservable<GachaConfirmResult> BeforeConfirm()
    {
        var answer = LimitedRemainCount <= 0 ? AskAsync("今天的次數已經用完了。\n明天再來吧！", null)
            : !CanGacha ? ShowShortageAsync()
            : LotCount > 1 ? AskAsync(CreateGachaMessage(CurrencyName, $"{Cost}", $"{LotCount}"), Term.Gacha.GachaDraw)
            : null;
        return answer?.Select(static agrees => new GachaConfirmResult { Result = agrees }) ?? Navigation.PopupAsync<GachaConfirmResult>(CreateCountQuestion());
    }

    public virtual IObservable<Unit> GachaConfirmAfterNavigation(GachaConfirmResult result) => CanGacha ? DrawGacha(result) : ReplenishAsync();

    public virtual string CreateShortageMessage() => ShortageTerm.GetTermFormat(PaymentItemName, $"{Cost}", $"{PassesionCount}", Unit);

    /// <summary>True if the player wants to get more.</summary>
    protected virtual IObservable<bool> ShowShortageAsync() => AskAsync(CreateShortageMessage(), Currency.Of(Category)?.GetMore is null ? null : Term.Gacha.Replenish);

    /// <summary>Leads to where there is more of the currency.</summary>
    protected virtual IObservable<Unit> ReplenishAsync() => Currency.Of(Category)?.GetMore?.Invoke() ?? ShowShortageAsync().ToUnit();

    /// <param name="ok">Without it, the player can only go back.</param>
    protected IObservable<bool> AskAsync(string body, Term.Gacha? ok, string? title = null) => Navigation.PopupAsync<bool>(new OkCancelPopUpSceneArgs
    {
        Title = title ?? GachaName,
        Body = body,
        OkButtonText = ok?.GetTerm(),
        CancelButtonText = Term.Gacha.GachaBack.GetTerm(),
        IsDear = ok == Term.Gacha.GachaDraw,
    });

    /// <summary>The header keeps quiet about the new power until the results have been seen.</summary>
    protected IObservable<Unit> DrawGacha(GachaConfirmResult result)
    {
        var user = User;
        var draw = LoadingDisplay.GetDefault(immediately: false).During(() => new SolvaneClient().Gacha.DrawGachaWithCountAsync(GachaId, offer.GachaPlace, result.DrawNum));
        return draw.SelectMany(reply =>
        {
            offer.UserInfo.UpdateGachaDrawCount(reply.DrawCountByGachaId);
            var (heldPower, hasOpened) = (user.HoldTotalPowerChange(), false);
            user.ReplaceUserData(reply.ReplaceUserData);
            return Navigation.NavigateAsync(new GachaEffectSceneArgs(reply, new(response, offer.SceneType, offer.GachaPlace) { HeldPower = heldPower }), SceneStackOperation.None).Do(
                _ => hasOpened = true,
                () =>
                {
                    if (!hasOpened)
                    {
                        heldPower.Dispose();
                    }
                });
        });
    }

    private string CreateGachaMessage(string currency, string cost, string count) =>
        Term.Gacha.DefaultGachaMessage.GetTermFormat(BeforeAmount(currency), cost, count, $"{PassesionCount}", Unit) + Remark;

    /// <summary>Left out where the unit tells it, as in 500金幣.</summary>
    private string BeforeAmount(string currency) => currency.EndsWith(Unit, StringComparison.Ordinal) ? "" : currency;

    /// <summary>The popup knows one price, so it offers no more draws than have it.</summary>
    private GachaConfirmPopupSceneArgs CreateCountQuestion() => new()
    {
        Title = GachaName,
        Body = Term.Gacha.OneTimeCostMessage.GetTermFormat(BeforeAmount(PaymentItemName), $"{Cost}", Unit),
        Body2 = CreateGachaMessage(PaymentItemName, "{1}", "{0}"),
        OKText = Term.Gacha.GachaDraw.GetTerm(),
        CancelText = Term.Gacha.GachaBack.GetTerm(),
        Cost = Cost,
        Amount = (int)Math.Min(PassesionCount, int.MaxValue),
        LimitedCount = Enumerable.Range(DrawCount, Math.Min(LimitedRemainCount ?? MostAtOnce, MostAtOnce))
            .TakeWhile(drawn => (GetCurrentSpecialPrice(response, drawn)?.Cost ?? response.Cost) == Cost)
            .Count(),
    };
}
