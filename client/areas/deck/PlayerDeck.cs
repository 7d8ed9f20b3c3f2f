/*
 * Holds one deck of the player's, resolved from server responses against the player's jobs,
 * characters and accessories. Most edits send a request and pass through Edit, which applies the
 * reply here, hands it to the deck manager and keeps the displayed job in step. The Update methods
 * without arguments instead refresh the deck from local data after something in it has changed,
 * and may lead to a mission check. Replies are applied inside the returned observables, so a
 * caller has to subscribe for an edit to take effect here.
 */
using System.Globalization;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.Deck.Scripts;

using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>
/// A deck of the player's. Edits go to the server; its reply changes this object, and the deck manager then holds a new
/// one in its place.
/// </summary>
public sealed class PlayerDeck : DeckBase
{
    private static readonly Logger logger = new(nameof(PlayerDeck));

    /// <summary>
    /// The total up to which missions have been looked at; 0 means that the next total is taken as
    /// the start without asking the server.
    /// </summary>
    private int checkedParameter;

    public PlayerDeck(DeckResponse response)
    {
        // Role and id are taken only here; UpdateDeckInfo doesn't read them from later replies.
        RoleType = response.RoleType;
        DeckId = response.DeckId;
        UpdateDeckInfo(response);
    }

    public bool IsCurrentDeck => User.UserStatusInfo.CurrentRoleAndDeckId.Value == (RoleType, DeckId);

    /// <summary>
    /// Without colosseum info the left side is null, which equals no id, so the answer is false.
    /// </summary>
    public bool IsColosseumDeck => ApplicationContext.Current.ColosseumInfo?.ColosseumDeck.DeckIds[RoleType] == DeckId;

    public bool IsGuildBattleDeck => User.UserStatusInfo.GuidBattleDeck.Value?.GetDeckIdByRole(RoleType) == DeckId;

    public override IEnumerable<Job> Jobs => User.JobInfo.Jobs.Values;

    public int HasCharacterNum => DeckCharacters.Values.Count(character => character is not null);

    /// <summary>
    /// Free positions stay in with a null value, so ResolveMembers gets the same keys back in
    /// UpdateCharacters.
    /// </summary>
    public Dictionary<int, int?> DeckCharacterGroupIds => DeckCharacters.AsEnumerable().ToDictionary(member => member.Key, member => member.Value?.CharacterGroupId);

    public IEnumerable<int> WornRecipeIds => DeckAccessories.Where(static slot => slot.Accessory is not null).Select(static slot => slot.Accessory!.RecipeId);

    private static UserModel User => ApplicationContext.Current.User;

    public void UpdateDeckInfo(DeckResponse response)
    {
        Job = User.JobInfo.Jobs[response.JobId];
        Name = response.Name;
        DeckCharacters = ResolveMembers(response.Characters);
        DeckAccessories = [.. response.Accessories.Select(slot => new PlayerDeckAccessory(slot))];
        // Must come before UpdateParameters: the total of a reply becomes the new start, so a rise
        // through an edit sends no check from here. The refreshing methods leave the value alone,
        // and a rise there does.
        checkedParameter = 0;
        UpdateParameters();
    }

    /// <summary>Takes the members anew from the player's characters.</summary>
    public void UpdateCharacters()
    {
        DeckCharacters = ResolveMembers(DeckCharacterGroupIds);
        UpdateParameters();
    }

    /// <summary>Takes the job anew from the player's jobs.</summary>
    public void UpdateJob()
    {
        Job = User.JobInfo.Jobs[Job.JobId];
        UpdateParameters();
    }

    /// <summary>Takes the accessories anew; those that the player no longer has leave their slots.</summary>
    public void UpdateAccessories()
    {
        foreach (var slot in DeckAccessories.Where(slot => slot.Accessory is not null))
        {
            // An accessory missing from the player's list is looked up as null, which empties the
            // slot. Slots without one were filtered out above.
            slot.UpdateAccessory(User.AccessoryList.ByKey.GetValueOrDefault(slot.UserAccessoryId.GetValueOrDefault()));
        }

        UpdateParameters();
    }

    /// <summary>Works out the totals. When those of the current deck have risen, the server looks whether a mission is fulfilled.</summary>
    public override void UpdateParameters()
    {
        base.UpdateParameters();
        if (checkedParameter == 0)
        {
            checkedParameter = TotalParameter;
        }
        else if (checkedParameter < TotalParameter && IsCurrentDeck)
        {
            // With 1000 checked and a new total of 1200, the server is asked, and success raises
            // the mark to the total at the time of the reply. A fall to 900 leaves the mark at
            // 1200, so a later 1100 asks nothing. On an error the mark stays too, and the next
            // update tries again.
            new SolvaneClient().Deck.CheckDeckAchieveStatusMissionAsync()
                .Subscribe(_ => checkedParameter = TotalParameter, static error => logger.Warning(error))
                .AddTo(LifetimeDisposables);
        }
    }

    /// <summary>Special skills belong to the places for summons.</summary>
    public bool CanEditCharacter(int position, int newCharacterGroupId) =>
        DeckConstants.SummonSkillSlots.Contains(position) || !User.CharacterList.ByKey[newCharacterGroupId].HasSpecialSkill();

    /// <summary>Whether the player has an accessory that fits the slot and whose recipe the deck doesn't wear yet.</summary>
    public bool HasSpareFor(DeckAccessory slot) =>
        User.AccessoryList.All.Where(accessory => slot.IsFitCategory(accessory.AccessoryCategory)).Select(static accessory => accessory.RecipeId).Except(WornRecipeIds).Any();

    /// <summary>
    /// Throws when nobody of that group stands in the deck, so the caller must know that the member
    /// is there.
    /// </summary>
    public int GetPositionIdByCharacterGroupId(int characterGroupId) => DeckCharacters.AsEnumerable().First(member => member.Value?.CharacterGroupId == characterGroupId).Key;

    /// <summary>
    /// The same name completes without a request. Otherwise only the name is taken from the reply,
    /// not through Edit, so members, accessories and totals of this object stay untouched.
    /// </summary>
    public IObservable<Unit> UpdateDeckName(string newDeckName) => newDeckName == Name
        ? Observable.Return(Unit.Default)
        : new SolvaneClient().Deck.EditNameAsync(RoleType, DeckId, newDeckName).Select(reply =>
        {
            Name = reply.Name;
            User.DeckManager.UpdateDeckByResponse(reply);
            return Unit.Default;
        });

    /// <summary>
    /// An unchanged job sends nothing. The caller gets this object back, though the deck manager
    /// has been given the reply as well.
    /// </summary>
    public IObservable<PlayerDeck> UpdateJob(int newJobId) => Job.JobId == newJobId
        ? Observable.Return(this)
        : Edit(new SolvaneClient().Deck.EditJobAsync(RoleType, DeckId, newJobId)).Select(_ => this);

    /// <summary>
    /// A member who may not stand there completes just like a success and sends nothing; a caller
    /// that has to tell the player must ask CanEditCharacter itself.
    /// </summary>
    public IObservable<Unit> UpdateDeckCharacter(int position, int newCharacterGroupId) => CanEditCharacter(position, newCharacterGroupId)
        ? Edit(new SolvaneClient().Deck.EditCharacterAsync(RoleType, DeckId, position, newCharacterGroupId))
        : Observable.Return(Unit.Default);

    /// <summary>Sets several members at once; nothing is sent for those that stand there already.</summary>
    public IObservable<Unit> UpdateDeckCharacters(IReadOnlyCollection<(int Position, int CharacterGroupId)> members) =>
        members.Count == HasCharacterNum && members.All(member => DeckCharacters[member.Position]?.CharacterGroupId == member.CharacterGroupId)
            ? Observable.Return(Unit.Default)
            : Edit(new SolvaneClient().Deck.EditCharactersAsync(
                RoleType, DeckId, [.. members.Select(member => string.Create(CultureInfo.InvariantCulture, $"{member.Position},{member.CharacterGroupId}"))]));

    public IObservable<Unit> EditRecommendCharacters(StatusCategory statusCategory, Elements element) =>
        Edit(new SolvaneClient().Deck.EditRecommendAsync(RoleType, DeckId, statusCategory, element));

    /// <summary>
    /// MarkWorn comes after Edit, because only then do the slots hold the accessories from the
    /// reply.
    /// </summary>
    public IObservable<Unit> CopyDeck(int fromDeckId) => Edit(new SolvaneClient().Deck.CopyDeckAsync(RoleType, DeckId, fromDeckId)).Do(_ => MarkWorn());

    public IObservable<Unit> RemoveDeckCharacter(int position) => Edit(new SolvaneClient().Deck.RemoveCharacterAsync(RoleType, DeckId, position));

    public IObservable<Unit> ExchangeDeckCharacter(int position1, int position2) => position1 == position2
        ? Observable.Return(Unit.Default)
        : Edit(new SolvaneClient().Deck.ExchangeCharacterAsync(RoleType, DeckId, position1, position2));

    public IObservable<Unit> EditRecommendAccessory(DeckAccessoryPriorityCategory category, bool ignoreUnusedSSR, bool ignoreUnusedSR) =>
        Edit(new SolvaneClient().Deck.EditRecommendAccessoryAsync(RoleType, DeckId, category, ignoreUnusedSSR, ignoreUnusedSR)).Do(_ => MarkWorn());

    public IObservable<Unit> RemoveAllAccessory() => Edit(new SolvaneClient().Deck.RemoveAccessoryAllAsync(RoleType, DeckId));

    /// <summary>Makes it the deck that the player plays with.</summary>
    public IObservable<Unit> SetCurrentDeckId() => new SolvaneClient().User.ChangeCurrentDeckAsync(RoleType, DeckId).Select(_ =>
    {
        var status = User.UserStatusInfo;
        // The outgoing deck is noted before the next line overwrites it. Going from deck 2 of one
        // role to deck 5 of another keeps 2 under the first role.
        User.DeckManager.PreviousDeckIds[status.CurrentRoleType] = status.CurrentRoleAndDeckId.Value.DeckId;
        status.CurrentRoleAndDeckId.Value = (RoleType, DeckId);
        status.DisplayJobId.Value = Job.JobId;
        // Set last, when id and job already fit the new deck. It is taken from the manager rather
        // than from this object, which the manager may have replaced after an edit.
        User.DeckManager.CurrentDeck.Value = User.DeckManager.GetDeck(RoleType, DeckId);
        return Unit.Default;
    });

    /// <summary>A recommended deck may name somebody of whom the player is only about to hear.</summary>
    private static ReactiveDictionary<int, Character?> ResolveMembers(Dictionary<int, int?> groupIds)
    {
        var members = new ReactiveDictionary<int, Character?>();
        foreach (var (position, groupId) in groupIds)
        {
            // A free position and an unknown character both become null, but the key is added in
            // either case, so that lookups by position work.
            members.Add(position, groupId is { } id ? User.CharacterList.ByKey.GetValueOrDefault(id) : null);
        }

        return members;
    }

    /// <summary>What was worn once can't be sold any more.</summary>
    private void MarkWorn()
    {
        foreach (var slot in DeckAccessories)
        {
            slot.Accessory?.IsUsed = true;
        }
    }

    /// <summary>
    /// Shared end of the edits. This object is brought up to date before the manager hears of the
    /// reply, and the callers' further steps run after both.
    /// </summary>
    private IObservable<Unit> Edit(IObservable<DeckResponse> call) => call.Select(reply =>
    {
        UpdateDeckInfo(reply);
        User.DeckManager.UpdateDeckByResponse(reply);
        // Compares role and id, not objects, so it still holds once the manager has put a new deck
        // in this one's place.
        if (IsCurrentDeck)
        {
            User.UserStatusInfo.DisplayJobId.Value = Job.JobId;
        }

        return Unit.Default;
    });
}
