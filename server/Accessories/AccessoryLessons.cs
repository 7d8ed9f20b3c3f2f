using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

/// <summary>How far a player is in the lessons on accessories. They are over for whoever was never sent to them.</summary>
internal sealed class AccessoryLessonState
{
    public AccessoryTutorialStatus Crafting { get; set; } = AccessoryTutorialStatus.End;

    public AccessoryDissolutionTutorialStatus Dissolving { get; set; } = AccessoryDissolutionTutorialStatus.End;
}

internal sealed class AccessoryLessonRecords : IFills<UserTutorialResponse>
{
    public void Fill(Player player, UserTutorialResponse record)
    {
        var lessons = player.Section<AccessoryLessonState>();
        (record.AccessoryTutorialStatus, record.AccessoryDissolutionTutorialStatus) = (lessons.Crafting, lessons.Dissolving);
    }
}

/// <summary>Answers the calls of the lessons. What is crafted and mixed in them becomes the player's only at their end.</summary>
internal sealed class AccessoryLessons(
    Session session, AccessoryTables tables, Recipes recipes, Crafting crafting, AccessoryKeeper keeper, AccessoryRecords records, DeckRecords decks, TimeProvider time)
    : IAnswers<IAccessory>
{
    /// <summary>That of no real accessory, nor of an empty slot, nor of the material that the client makes up.</summary>
    private const long SampleId = -2;

    private AccessoryLessonState State => session.Player.Section<AccessoryLessonState>();

    private AccessoryKind Kind => tables.KindOf(recipes.Get(TutorialConstants.RecipeId));

    /// <summary>The same at each step.</summary>
    private Random Luck => Dice.For(nameof(AccessoryLessons), session.Uid);

    private OwnedAccessory Sample => new()
    {
        Id = SampleId,
        AccessoryId = Kind.Master.AccessoryId,
        Luck = AccessoryQuality.CQ.GetDefaultLuckValue(),
        Extras = Kind.RollExtras(Luck),
        Since = time.GetUtcNow(),
        Maker = session.Player.Name,
    };

    public AccessoryCraftResultResponse CraftAccessoryTutorialAsync() => crafting.Show(session.Player, Sample);

    public AccessoryResponse GetTutorialMixAccessoryBaseAsync() => records.Of(session.Player, Sample);

    /// <summary>The last step ends only with the accessory.</summary>
    public void UpdateNextAccessoryTutorialStatusAsync()
    {
        Refusal.Unless(State.Crafting is AccessoryTutorialStatus.None or AccessoryTutorialStatus.Mix);
        State.Crafting = State.Crafting.Next();
    }

    public void UpdateNextAccessoryDissolutionTutorialStatusAsync() => State.Dissolving = AccessoryDissolutionTutorialStatus.End;

    public AccessoryTutorialResultResponse FinishCrafterTutorialAsync(RoleType roleType, int deckId)
    {
        var player = session.Player;
        var deck = player.Decks.Find(deck => deck.Role == roleType && deck.Id == deckId && deck.Id != DeckSetUp.RecommendedId);
        Refusal.Unless(State.Crafting == AccessoryTutorialStatus.DeckEdit && deck is not null);

        var piece = keeper.Make(Kind, Luck, player.Name);
        (piece.Luck, piece.IsUsed, State.Crafting) = (2 * piece.Luck, true, AccessoryTutorialStatus.End);
        var crafted = crafting.Deliver(player, piece);
        var place = new WornAccessory(Kind.Recipe.Category, Position: 1, piece.Id);
        deck!.Accessories.RemoveAll(worn => (worn.Slot, worn.Position) == (place.Slot, place.Position) || records.KindOf(player.GetAccessory(worn.UserAccessoryId)).Recipe == Kind.Recipe);
        deck.Accessories.Add(place);
        return new() { AccessoryCraftResultResponse = crafted, DeckResponse = decks.Of(player, deck) };
    }
}
