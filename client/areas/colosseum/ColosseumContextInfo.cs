using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>The player's place in the colosseum. The last one fetched is <see cref="ApplicationContext.ColosseumInfo"/>.</summary>
public sealed class ColosseumContextInfo(ColosseumResponse response) : DisposableLogicBase
{
    public ColosseumUser ColosseumUser { get; private set; } = new(response.User);

    public ColosseumDeck ColosseumDeck { get; } = new(response.Deck);

    public ColosseumRankingBattle ColosseumRankingBattle { get; } = new(response.RankingBattle);

    public ColosseumSpecialEffect[] SpecialEffects { get; } = Array.ConvertAll(response.SpecialEffects, static effect => new ColosseumSpecialEffect(effect.SpecialEffectType, effect.ViewRate));

    /// <summary>The last one fetched. There is one from the launch on.</summary>
    public static ColosseumContextInfo Current => ApplicationContext.Current.ColosseumInfo!;

    /// <param name="isRenewal">Asks the server even if there is one already.</param>
    public static IObservable<ColosseumContextInfo> CreateAsync(bool isRenewal)
    {
        var context = ApplicationContext.Current;
        return context.ColosseumInfo is { } known && !isRenewal
            ? Observable.Return(known)
            : new SolvaneClient().Colosseum.GetColosseumDataAsync().Select(reply => context.ColosseumInfo = new(reply));
    }

    public static void SetNaviCharaCampMessages() => Brief(NaviCharaCampMessageCategory.ColosseumTop);

    public static void SetFriendBattleNaviCharaCampMessages() => Brief(NaviCharaCampMessageCategory.ColosseumFriendBattle);

    /// <summary>Takes over the player's record and possessions after a battle.</summary>
    public void UpdateByBattleResult(ColosseumUserResponse user, ColosseumResultRewardResponse reward)
    {
        ColosseumUser = new(user);
        ApplicationContext.Current.User.ReplaceUserData(reward);
    }

    private static void Brief(NaviCharaCampMessageCategory category) =>
        ApplicationContext.Current.NaviCharaCamp.SetNaviCharaCampMessages(category, [], ignoreIsLeaved: false, forceEnterMessage: null);
}

/// <summary>What hits harder this season.</summary>
/// <param name="SpecialEffectType">An element or a condition.</param>
/// <param name="Rate">In basis points.</param>
public sealed record ColosseumSpecialEffect(ColosseumSpecialEffectType SpecialEffectType, int Rate);
