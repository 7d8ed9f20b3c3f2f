using Solvane.Share.Responses.Deck;

namespace Solvane.Quorin.Areas.Deck.Scripts;

/// <summary>All decks of the player's, and which of them is the current one.</summary>
public sealed class DeckManager : DisposableLogicBase
{
    private static readonly RoleType[] rolesByTab = [RoleType.Fighter, RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer];

    public DeckManager(DeckListResponse response)
    {
        UpdateByResponse(response);
        ApplicationContext.Current.User.UserStatusInfo.CurrentRoleAndDeckId
            .Subscribe(current => CurrentDeck.Value = GetDeck(current.Role, current.DeckId))
            .AddTo(LifetimeDisposables);
    }

    public ReactiveCollection<PlayerDeck> Decks { get; } = [];

    /// <summary>For each role, the deck that was current before another one became it.</summary>
    public Dictionary<RoleType, int?> PreviousDeckIds { get; private set; } = [];

    public Dictionary<(AccessoryCategory Category, int Position), DeckAccessorySlotUnlockInfoResponse> AccessorySlotUnlockInfos { get; private set; } = [];

    /// <summary>How much the support skills of sub-slots count, in basis points; for display.</summary>
    public int DeckAccesorySubSlotSpSkillRate { get; private set; }

    /// <summary>How much the luck in sub-slots counts, in basis points.</summary>
    public int DeckAccesorySubSlotLuckNumRate { get; private set; }

    /// <summary>Whether the server may know better by now.</summary>
    public bool ShouldUpdateByServerData { get; set; }

    public ReactiveProperty<PlayerDeck> CurrentDeck { get; } = new();

    public static int GetTabIndexByRoleType(RoleType type) => Math.Max(Array.IndexOf(rolesByTab, type), 0);

    public static RoleType GetRoleTypeByTabIndex(int index) => index is >= 0 and < 4 ? rolesByTab[index] : RoleType.Fighter;

    public void UpdateByResponse(DeckListResponse response)
    {
        PreviousDeckIds = response.PreviousDeckIds;
        SetUnlockInfos(response.DeckAccessorySlotUnlockInfos);
        DeckAccesorySubSlotSpSkillRate = response.DeckAccesorySubSlotSpSkillRate;
        DeckAccesorySubSlotLuckNumRate = response.DeckAccesorySubSlotLuckNumRate;
        Decks.Clear();
        foreach (var deck in response.Decks)
        {
            Decks.Add(new(deck));
        }
    }

    /// <summary>Takes all decks anew from the server.</summary>
    public IObservable<DeckManager> UpdateDeckManager() => new SolvaneClient().Deck.GetAllDataAsync().Select(reply =>
    {
        UpdateByResponse(reply);
        (ShouldUpdateByServerData, CurrentDeck.Value) = (false, GetCurrentDeck());
        return this;
    });

    public void UpdateDeckByResponse(DeckResponse response)
    {
        var deck = new PlayerDeck(response);
        var index = Decks.ToList().FindIndex(other => IsSame(other, deck));
        if (index < 0)
        {
            Decks.Add(deck);
            return;
        }

        Decks[index] = deck;
        if (IsSame(CurrentDeck.Value, deck))
        {
            CurrentDeck.Value = deck;
        }
    }

    public void UpdateDeckCharacters() => UpdateEach(deck => deck.UpdateCharacters());

    public void UpdateDeckJobs() => UpdateEach(deck => deck.UpdateJob());

    public void UpdateDeckAccessories() => UpdateEach(deck => deck.UpdateAccessories());

    public PlayerDeck GetDeck(RoleType roleType, int deckId) => Decks.FirstOrDefault(deck => deck.RoleType == roleType && deck.DeckId == deckId)
        ?? throw new InvalidOperationException($"The player has no deck {deckId} for {roleType}.");

    /// <summary>The deck as it is now: the server's replies make new ones, and screens may keep an old one. Without any the current deck is meant.</summary>
    public PlayerDeck LatestOf(PlayerDeck? deck) => deck is null ? GetCurrentDeck() : GetDeck(deck.RoleType, deck.DeckId);

    public PlayerDeck[] GetDecks(RoleType roleType) => [.. Decks.Where(deck => deck.RoleType == roleType)];

    public PlayerDeck GetCurrentDeck()
    {
        var (role, deckId) = ApplicationContext.Current.User.UserStatusInfo.CurrentRoleAndDeckId.Value;
        return GetDeck(role, deckId);
    }

    internal void UpdateByUnlock(DeckAccessorySlotUnlockResultResponse reply)
    {
        foreach (var deck in reply.Decks)
        {
            UpdateDeckByResponse(deck);
        }

        SetUnlockInfos(reply.DeckAccessorySlotUnlockInfos);
    }

    private static bool IsSame(PlayerDeck one, PlayerDeck other) => one.RoleType == other.RoleType && one.DeckId == other.DeckId;

    private void SetUnlockInfos(DeckAccessorySlotUnlockInfoResponse[] infos) => AccessorySlotUnlockInfos = infos.ToDictionary(info => (info.AccessoryCategory, info.Position));

    private void UpdateEach(Action<PlayerDeck> update)
    {
        foreach (var deck in Decks)
        {
            update(deck);
        }

        CurrentDeck.Value = GetCurrentDeck();
    }
}
