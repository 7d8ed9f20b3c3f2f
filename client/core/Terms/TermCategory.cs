namespace Solvane.Quorin.Features.Terms;

/// <summary>The files of fixed texts. The ids of each stand in the enumeration of its name in <see cref="Share.Enums.Term"/>.</summary>
public enum TermCategory
{
    None,
    Shared,
    Quest,
    Character,
    Accessory,
    Deck,
    Job,
    Guild,
    Other,
    SceneTitle,
    Shop,
    Bazaar,
    Chat,
    Gather,
    Book,
    Avatar,
    Gacha,
    Mission,
    Battle,
    GuildBattle,
    Title,
    Help,
    Colosseum,
    GuildUnion,
    News,
    TrainingBattle,
    MyTown,
    Cooking,
}
