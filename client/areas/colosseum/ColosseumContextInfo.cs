using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>The player's place in the colosseum. The last one fetched is <see cref="ApplicationContext.ColosseumInfo"/>.</summary>
public sealed class ColosseumContextInfo(ColosseumResponse response) : DisposableLogicBase
{
    public ColosseumUser ColosseumUser { get; } = new(response.User);

    public ColosseumDeck ColosseumDeck { get; } = new(response.Deck);

    public ColosseumRankingBattle ColosseumRankingBattle { get; } = new(response.RankingBattle);

    public ColosseumSpecialEffectResponse[] SpecialEffects { get; } = response.SpecialEffects;

    /// <param name="isRenewal">Asks the server even if there is one already.</param>
    public static IObservable<ColosseumContextInfo> CreateAsync(bool isRenewal)
    {
        var context = ApplicationContext.Current;
        return context.ColosseumInfo is { } known && !isRenewal
            ? Observable.Return(known)
            : new SolvaneClient().Colosseum.GetColosseumDataAsync().Select(reply => context.ColosseumInfo = new(reply));
    }
}
