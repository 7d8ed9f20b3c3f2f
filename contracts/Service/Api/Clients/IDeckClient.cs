/*
 * Calls the IDeck service, which edits decks of characters and accessories. A deck is named by its
 * role type and number together, and these lead the body of nearly every edit. Most edits answer
 * with a DeckResponse, so a caller can replace its view of the deck with the answer instead of
 * working out the change itself. Each method pairs its static descriptor with the packed
 * arguments, or with EmptyBody, and leaves the rest to the inherited Call.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;

namespace Solvane.Service.Api;

public class IDeckClient : ServiceClient<IDeck>, IDeck
{
    /// <summary>
    /// Shared by all instances. The second literal has to equal the public method's name without
    /// Async; nothing but the call itself would show a mismatch.
    /// </summary>
    private static readonly Method<byte[], byte[]> ChangeAccessoryMethod = UnaryMethod("IDeck", "ChangeAccessory");
    private static readonly Method<byte[], byte[]> CopyDeckMethod = UnaryMethod("IDeck", "CopyDeck");
    private static readonly Method<byte[], byte[]> EditCharacterMethod = UnaryMethod("IDeck", "EditCharacter");
    private static readonly Method<byte[], byte[]> EditCharactersMethod = UnaryMethod("IDeck", "EditCharacters");
    private static readonly Method<byte[], byte[]> EditJobMethod = UnaryMethod("IDeck", "EditJob");
    private static readonly Method<byte[], byte[]> EditNameMethod = UnaryMethod("IDeck", "EditName");
    private static readonly Method<byte[], byte[]> EditRecommendMethod = UnaryMethod("IDeck", "EditRecommend");
    private static readonly Method<byte[], byte[]> EditRecommendAccessoryMethod = UnaryMethod("IDeck", "EditRecommendAccessory");
    private static readonly Method<byte[], byte[]> ExchangeCharacterMethod = UnaryMethod("IDeck", "ExchangeCharacter");
    private static readonly Method<byte[], byte[]> GetAllDataMethod = UnaryMethod("IDeck", "GetAllData");
    private static readonly Method<byte[], byte[]> RemoveAccessoryMethod = UnaryMethod("IDeck", "RemoveAccessory");
    private static readonly Method<byte[], byte[]> RemoveAccessoryAllMethod = UnaryMethod("IDeck", "RemoveAccessoryAll");
    private static readonly Method<byte[], byte[]> RemoveAccessoryByAllDeckMethod = UnaryMethod("IDeck", "RemoveAccessoryByAllDeck");
    private static readonly Method<byte[], byte[]> RemoveCharacterMethod = UnaryMethod("IDeck", "RemoveCharacter");
    private static readonly Method<byte[], byte[]> SetAccessoryMethod = UnaryMethod("IDeck", "SetAccessory");
    private static readonly Method<byte[], byte[]> ShiftAccessoryMethod = UnaryMethod("IDeck", "ShiftAccessory");
    private static readonly Method<byte[], byte[]> UnlockAccessorySlotMethod = UnaryMethod("IDeck", "UnlockAccessorySlot");
    private static readonly Method<byte[], byte[]> CheckDeckAchieveStatusMissionMethod = UnaryMethod("IDeck", "CheckDeckAchieveStatusMission");

    public IDeckClient()
    {
    }

    public IDeckClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// An accessory slot is a category plus a position, so two slots take four values. They are
    /// packed as pairs, category 1 with position 1 and then category 2 with position 2.
    /// </summary>
    public UnaryResult<DeckResponse> ChangeAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory1,
        int position1,
        AccessoryCategory accessoryCategory2,
        int position2) =>
        Call<DeckResponse>(ChangeAccessoryMethod, Pack(roleType, deckId, accessoryCategory1, position1, accessoryCategory2, position2));

    /// <summary>
    /// The deck to be written comes before the source: copying deck 1 into deck 3 means deckId 3
    /// and fromDeckId 1. Both are ints, so the reverse compiles too. One roleType covers both
    /// decks.
    /// </summary>
    public UnaryResult<DeckResponse> CopyDeckAsync(RoleType roleType, int deckId, int fromDeckId) =>
        Call<DeckResponse>(CopyDeckMethod, Pack(roleType, deckId, fromDeckId));

    /// <summary>
    /// The position comes before the character group; both are ints.
    /// </summary>
    public UnaryResult<DeckResponse> EditCharacterAsync(RoleType roleType, int deckId, int position, int characterGroupId) =>
        Call<DeckResponse>(EditCharacterMethod, Pack(roleType, deckId, position, characterGroupId));

    /// <summary>
    /// Each string holds a position and a character group together, going by the parameter's name;
    /// the strings are sent as they are.
    /// </summary>
    public UnaryResult<DeckResponse> EditCharactersAsync(RoleType roleType, int deckId, string[] posAndcharaGroupIds) =>
        Call<DeckResponse>(EditCharactersMethod, Pack(roleType, deckId, posAndcharaGroupIds));

    public UnaryResult<DeckResponse> EditJobAsync(RoleType roleType, int deckId, int jobId) =>
        Call<DeckResponse>(EditJobMethod, Pack(roleType, deckId, jobId));

    public UnaryResult<DeckResponse> EditNameAsync(RoleType roleType, int deckId, string name) =>
        Call<DeckResponse>(EditNameMethod, Pack(roleType, deckId, name));

    /// <summary>
    /// Sends wishes, a status category and an element, and not a choice of characters; the answer
    /// holds the resulting deck.
    /// </summary>
    public UnaryResult<DeckResponse> EditRecommendAsync(RoleType roleType, int deckId, StatusCategory statusCategory, Elements element) =>
        Call<DeckResponse>(EditRecommendMethod, Pack(roleType, deckId, statusCategory, element));

    /// <summary>
    /// The two flags have the same type and stand side by side, so their order in Pack decides
    /// which rarity is ignored.
    /// </summary>
    public UnaryResult<DeckResponse> EditRecommendAccessoryAsync(
        RoleType roleType,
        int deckId,
        DeckAccessoryPriorityCategory category,
        bool ignoreUnusedSSR,
        bool ignoreUnusedSR) =>
        Call<DeckResponse>(EditRecommendAccessoryMethod, Pack(roleType, deckId, category, ignoreUnusedSSR, ignoreUnusedSR));

    /// <summary>
    /// Both positions lie in the same deck, as there is one deckId for the two.
    /// </summary>
    public UnaryResult<DeckResponse> ExchangeCharacterAsync(RoleType roleType, int deckId, int position1, int position2) =>
        Call<DeckResponse>(ExchangeCharacterMethod, Pack(roleType, deckId, position1, position2));

    /// <summary>
    /// Needs no role or deck number and returns them in a list response.
    /// </summary>
    public UnaryResult<DeckListResponse> GetAllDataAsync() =>
        Call<DeckListResponse>(GetAllDataMethod, EmptyBody);

    /// <summary>
    /// Names the slot and not the accessory, so the caller need not know what is in it.
    /// </summary>
    public UnaryResult<DeckResponse> RemoveAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory, int position) =>
        Call<DeckResponse>(RemoveAccessoryMethod, Pack(roleType, deckId, accessoryCategory, position));

    public UnaryResult<DeckResponse> RemoveAccessoryAllAsync(RoleType roleType, int deckId) =>
        Call<DeckResponse>(RemoveAccessoryAllMethod, Pack(roleType, deckId));

    /// <summary>
    /// Works from the accessory instead of a deck, so several decks can change; that is why the
    /// answer is an array.
    /// </summary>
    public UnaryResult<DeckResponse[]> RemoveAccessoryByAllDeckAsync(long userAccessoryId) =>
        Call<DeckResponse[]>(RemoveAccessoryByAllDeckMethod, Pack(userAccessoryId));

    public UnaryResult<DeckResponse> RemoveCharacterAsync(RoleType roleType, int deckId, int position) =>
        Call<DeckResponse>(RemoveCharacterMethod, Pack(roleType, deckId, position));

    /// <summary>
    /// The accessory is a long id of an owned item, while the slot before it is a category and
    /// position.
    /// </summary>
    public UnaryResult<DeckResponse> SetAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory,
        int position,
        long newUserAccessoryId) =>
        Call<DeckResponse>(SetAccessoryMethod, Pack(roleType, deckId, accessoryCategory, position, newUserAccessoryId));

    /// <summary>
    /// Takes the same six values and gives the same answer type as ChangeAccessoryAsync; just the
    /// descriptor tells them apart.
    /// </summary>
    public UnaryResult<DeckResponse> ShiftAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory1,
        int position1,
        AccessoryCategory accessoryCategory2,
        int position2) =>
        Call<DeckResponse>(ShiftAccessoryMethod, Pack(roleType, deckId, accessoryCategory1, position1, accessoryCategory2, position2));

    /// <summary>
    /// Has no role or deck in its body, so the slot is not unlocked for one named deck. The answer
    /// is a result type of its own, not a DeckResponse.
    /// </summary>
    public UnaryResult<DeckAccessorySlotUnlockResultResponse> UnlockAccessorySlotAsync(AccessoryCategory accessoryCategory, int position) =>
        Call<DeckAccessorySlotUnlockResultResponse>(UnlockAccessorySlotMethod, Pack(accessoryCategory, position));

    /// <summary>
    /// The answer is Unit, so no outcome of the check reaches the caller through this call.
    /// </summary>
    public UnaryResult<Unit> CheckDeckAchieveStatusMissionAsync() =>
        Call<Unit>(CheckDeckAchieveStatusMissionMethod, EmptyBody);

    /// <summary>
    /// Returns a client of this type with no invoker or resolver passed to it.
    /// </summary>
    protected override ServiceClient<IDeck> Create() => new IDeckClient();
}
