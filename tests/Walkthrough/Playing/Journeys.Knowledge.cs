/*
 * Checks that the game's picture of the player agrees with the server's by turning both into
 * sentences and comparing them as sets. Known writes them from the client's live user data, Kept
 * from the response the server builds out of its records; Status, Amounts and Deck word the parts
 * that both share. Because only the text is compared, a line of Known and its partner in Kept have
 * to be worded exactly alike. A new kind of fact therefore goes into both lists at once, or every
 * player who has it fails the comparison.
 */
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Server;
using Solvane.Share.Responses.General;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>What the game shows of the player's things has to be what the server has written down of them.</summary>
    protected void CompareWithServer()
    {
        // The game's side is read before the server is asked, and nothing here refreshes it, so a
        // change still on its way to the client counts as a difference. As sets, the facts may
        // come in any order, and equal sentences count once.
        var (known, kept) = (Known().ToHashSet(), Kept(OnServer(player => Server.Get<PlayerRecords>().Everything(player))).ToHashSet());
        // Looks in both directions, so that a thing missing on either side is found. A value that
        // differs appears twice: with 30 gil in the game and 50 on the server, the failure names
        // "The game shows 30 gil." and "The server has 50 gil."
        Assert.Empty(known.Except(kept).Select(static fact => $"The game shows {fact}.").Concat(kept.Except(known).Select(static fact => $"The server has {fact}.")));
    }

    /// <summary>
    /// Reads only what the client already holds, without a request. Of an accessory's lock just its
    /// presence is told, not its time, and decks count only with an id above 0; Kept does the same.
    /// </summary>
    private static IEnumerable<string> Known() =>
    [
        .. Status(User.UserStatusInfo),
        $"{User.UserJewel.FreeJewel.Value}+{User.UserJewel.PayJewel.Value} jewels",
        .. User.CharacterList.All.Select(static it => $"character {it.CharacterId}: exp {it.Exp}, skill {it.RawSkillLevel}, bonus {it.SkillAccumulationBonusRate}"),
        .. Amounts("grow material", User.GrowMaterialList.All.Select(static it => (it.MaterialId, it.Num))),
        .. Amounts("material", User.AccessoryMaterialList.All.Select(static it => (it.AccessoryMaterialId, it.Num))),
        .. Amounts("item", User.UserItems.All.Select(static it => (it.ItemId, it.Num))),
        .. Amounts("quest ticket", User.UserQuestTickets.All.Select(static it => (it.TicketId, it.Num))),
        .. Amounts("gacha ticket", User.UserGachaTickets.All.Select(static it => (it.TicketId, it.Num))),
        .. User.AccessoryList.All.Select(static it => $"accessory {it.UserAccessoryId} of {it.AccessoryId}: luck {it.Luck}, used {it.IsUsed}, locked {it.LockedDateTime.Value is not null}"),
        .. User.CrafterList.Crafters.Values.Select(static it => $"crafter {it.CraftCategory}: {it.CrafterLevel}"),
        .. User.AccessoryRecipeList.All.Select(static it => $"recipe {it.RecipeId}: new {it.IsNew}, favourite {it.IsFavorite}, released {it.IsAvailableByReleaseKey}"),
        .. User.JobInfo.Jobs.Values.Select(static it => $"job {it.JobId}: {it.IsActivated} {it.SpecialJobPoint} {it.MasterLevel}"),
        .. User.DeckManager.Decks.Where(static it => it.DeckId > 0).Select(static it => Deck(
            it.RoleType, it.DeckId, it.Name, it.Job.JobId, it.DeckCharacterGroupIds, it.DeckAccessories.Select(static slot => (slot.IsAvailable, slot.UserAccessoryId)))),
        .. User.UserEmotionList.ByEmotionId.Keys.Select(static id => $"emotion {id}"),
        .. User.UserVoiceList.ByVoiceId.Keys.Select(static id => $"voice {id}"),
        .. User.UserStamps.AllUserStampsOrderByStampId.Value.Select(static it => $"stamp {it.Master.StampId}"),
        .. User.UserAvatar.PartsByPartCategoryAndPartId.Keys.Select(static it => $"avatar part {it.PartCategory} {it.PartId}"),
        .. User.QuestContext.QuestStatus.Select(static it => $"quest {it.QuestId} {it.Difficulty}: {it.State}"),
    ];

    /// <summary>
    /// Tells the same facts from the server's response. The user's part is first wrapped in the
    /// client's own UserStatusInfo, so that one Status method can word both sides.
    /// </summary>
    private static IEnumerable<string> Kept(InitialUserDataResponse all) =>
    [
        .. Status(new UserStatusInfo(all.UserResponse)),
        $"{all.JewelResponse.FreeJewel}+{all.JewelResponse.PayJewel} jewels",
        .. all.UserCharacterResponses.Select(static it => $"character {it.CharacterId}: exp {it.Exp}, skill {it.RawSkillLevel}, bonus {it.SkillAccumulationBonusRate}"),
        .. Amounts("grow material", all.GrowMaterialResponses.Select(static it => (it.MaterialId, it.Num))),
        .. Amounts("material", all.AccessoryMaterialResponses.Select(static it => (it.AccessoryMaterialId, it.Num))),
        .. Amounts("item", all.UserItemResponses.Select(static it => (it.ItemId, it.Num))),
        .. Amounts("quest ticket", all.UserQuestTicketResponses.Select(static it => (it.TicketId, it.Num))),
        .. Amounts("gacha ticket", all.UserGachaTicketResponses.Select(static it => (it.TicketId, it.Num))),
        .. all.AccessoryListResponse.AccessoryResponses.Select(static it => $"accessory {it.UserAccessoryId} of {it.AccessoryId}: luck {it.Luck}, used {it.IsUsed}, locked {it.LockedDateTime is not null}"),
        .. all.CrafterResponses.Select(static it => $"crafter {it.CraftCategory}: {it.CrafterLevel}"),
        .. all.AccessoryRecipeListResponse.AccessoryRecipeResponses.Select(static it => $"recipe {it.RecipeId}: new {it.IsNew}, favourite {it.IsFavorite}, released {it.IsAvailableByReleaseKey}"),
        .. all.JobInfoResponse.JobResponses.Select(static it => $"job {it.JobId}: {it.IsActivated} {it.SpecialJobPoint} {it.MasterLevel}"),
        .. all.DeckListResponse.Decks.Where(static it => it.DeckId > 0).Select(static it => Deck(
            it.RoleType, it.DeckId, it.Name, it.JobId, it.Characters, it.Accessories.Select(static slot => (slot.IsAvailable, slot.UserAccessoryId)))),
        .. all.UserEmotionAndPositionResponse.AllEmotions.Select(static id => $"emotion {id}"),
        .. all.UserVoiceResponses.Select(static it => $"voice {it.VoiceId}"),
        .. all.UserResponse.Stamps.StampIds.Select(static id => $"stamp {id}"),
        .. all.UserAvatarResponse.Parts.Select(static it => $"avatar part {it.PartCategory} {it.PartId}"),
        .. all.UserQuestStatusResponse.Select(static it => $"quest {it.QuestId} {it.Difficulty}: {it.State}"),
    ];

    /// <summary>
    /// Facts that share a line are reported together: if only the exp differs, the rank is still
    /// named in both messages.
    /// </summary>
    private static string[] Status(UserStatusInfo it) =>
    [
        $"rank {it.Level.Value}, exp {it.Exp.Value}",
        $"{it.JobPoint.Value} job points",
        $"{it.Gil.Value} gil",
        $"{it.Medal.Value} medals",
        $"{it.GoisuPoint.Value} goisu",
        $"{it.FriendPoint.Value} friend points",
        $"plays {it.CurrentRoleAndDeckId.Value} as {it.DisplayJobId.Value}",
    ];

    /// <summary>
    /// Leaves out amounts of 0, so that a used-up entry on one side equals no entry on the other:
    /// (5, 0) and (7, 3) as "item" give only "item 7: 3". The kind keeps equal ids of different
    /// lists apart.
    /// </summary>
    private static IEnumerable<string> Amounts(string kind, IEnumerable<(int Id, int Num)> amounts) =>
        amounts.Where(static it => it.Num != 0).Select(it => $"{kind} {it.Id}: {it.Num}");

    /// <summary>
    /// Members are sorted by key, since a dictionary promises no order, but only their values are
    /// written. Slots keep the order they come in, which has to be the same on both sides. An empty
    /// place leaves a gap, and a closed slot is "-" whatever its id: members 2: 105 and 1: 104 with
    /// slots (true, 9) and (false, 5) end in "104 105; 9 -".
    /// </summary>
    private static string Deck(RoleType role, int id, string name, int job, Dictionary<int, int?> members, IEnumerable<(bool IsOpen, long? Id)> slots) =>
        $"deck {role} {id} {name}, job {job}: {string.Join(' ', members.OrderBy(static it => it.Key).Select(static it => $"{it.Value}"))}; {string.Join(' ', slots.Select(static it => it.IsOpen ? $"{it.Id}" : "-"))}";
}
