using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

public static class CharacterNames
{
    /// <summary>The name, after the title if there is one.</summary>
    public static string GetFullName(this IViewableCharacterMasterData character) =>
        string.IsNullOrEmpty(character.Title) ? $"{character.Name}" : $"{character.Title} {character.Name}";

    /// <summary>The number in the book, such as SSR23.</summary>
    public static string GetBookNumber(this IViewableCharacterMasterData character) => $"{character.Rank.ToRankName()}{character.BookId}";
}
