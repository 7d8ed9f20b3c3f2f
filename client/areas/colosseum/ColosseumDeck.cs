using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Service.Api;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>
/// With which of their decks the player fights in the colosseum: one for each role, three of which play by themselves.
/// Changes take effect once the server has agreed.
/// </summary>
public sealed class ColosseumDeck(ColosseumDeckResponse response) : DisposableLogicBase
{
    public int ColosseumDeckId { get; } = response.ColosseumDeckId;

    public string Name { get; private set; } = response.Name;

    public Dictionary<RoleType, int> DeckIds { get; } = new()
    {
        [RoleType.Fighter] = response.FighterDeckId,
        [RoleType.Sorcerer] = response.SorcererDeckId,
        [RoleType.Hunter] = response.SupporterDeckId,
        [RoleType.Healer] = response.HealerDeckId,
    };

    /// <summary>How the decks play by themselves.</summary>
    public Dictionary<RoleType, AutoOperationStrategyType> AutoOperationStrategyTypes { get; } = new()
    {
        [RoleType.Fighter] = response.FighterAutoOperationStrategyType,
        [RoleType.Sorcerer] = response.SorcererAutoOperationStrategyType,
        [RoleType.Hunter] = response.SupporterAutoOperationStrategyType,
        [RoleType.Healer] = response.HealerAutoOperationStrategyType,
    };

    /// <summary>The role that the player plays themselves.</summary>
    public RoleType OperationRoleType { get; private set; } = response.OperationRoleType is RoleType.None
        ? ApplicationContext.Current.User.UserStatusInfo.CurrentRoleType
        : response.OperationRoleType;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    /// <summary>The power of all four decks together.</summary>
    public int GetColosseumParameter() => (int)DeckIds.Average(static deck => Decks.GetDeck(deck.Key, deck.Value).TotalParameter);

    public PlayerDeck GetOperationDeck() => Decks.GetDeck(OperationRoleType, DeckIds[OperationRoleType]);

    public IObservable<Unit> UpdateDeckName(string newDeckName) => Change(
        Name, newDeckName, colosseum => colosseum.ChangeColosseumDeckNameAsync(ColosseumDeckId, newDeckName), () => Name = newDeckName);

    public IObservable<Unit> UpdateOperationRoleType(RoleType roleType) => Change(
        OperationRoleType, roleType, colosseum => colosseum.ChangeOperationRoleTypeAsync(ColosseumDeckId, roleType), () => OperationRoleType = roleType);

    public IObservable<Unit> UpdateStrategyType(RoleType roleType, AutoOperationStrategyType newStrategyType) => Change(
        AutoOperationStrategyTypes[roleType],
        newStrategyType,
        colosseum => colosseum.ChangeAutoOperationStrategyTypeAsync(ColosseumDeckId, roleType, newStrategyType),
        () => AutoOperationStrategyTypes[roleType] = newStrategyType);

    public IObservable<Unit> UpdateContentDeckId(RoleType roleType, int deckId) => Change(
        DeckIds[roleType], deckId, colosseum => colosseum.ChangeDeckIdAsync(ColosseumDeckId, roleType, deckId), () => DeckIds[roleType] = deckId);

    private static IObservable<Unit> Change<T>(T present, T wanted, Func<IColosseum, IObservable<Unit>> ask, Action apply) =>
        EqualityComparer<T>.Default.Equals(present, wanted)
            ? Observable.Return(Unit.Default)
            : ask(new SolvaneClient().Colosseum).Do(_ => apply());
}
