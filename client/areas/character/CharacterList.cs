using Solvane.Quorin.Data;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The player's characters, one of each group. Changed ones are new objects.</summary>
public sealed class CharacterList() : SolvaneObjectUserDataCacheBase<Character, int>(null)
{
    public Dictionary<int, Character> ByCharacterId { get; private set; } = [];

    /// <summary>Told once for each update.</summary>
    public Subject<Unit> OnUpdateCharacters { get; } = new();

    public void ReplaceAllByResponse(CharacterResponse[] responses)
    {
        ReplaceAll([.. responses.Select(response => new Character(response))]);
        Publish();
    }

    public void UpdateByResponse(CharacterResponse response) => UpdateByResponses([response]);

    public void UpdateByResponses(CharacterResponse[] responses)
    {
        ReplaceOrAdd([.. responses.Select(response => new Character(response))]);
        Publish();
    }

    public Character? GetCharacterByGroupId(int groupId) => ByKey.GetValueOrDefault(groupId);

    public Character? GetCharacterByCharacterId(int id) => ByCharacterId.GetValueOrDefault(id);

    private void Publish()
    {
        ByCharacterId = All.ToDictionary(character => character.CharacterId);
        OnUpdateCharacters.OnNext(Unit.Default);
    }
}
