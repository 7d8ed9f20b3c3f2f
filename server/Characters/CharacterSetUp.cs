namespace Solvane.Server;

/// <summary>The first party, and those who have joined and grown since.</summary>
internal sealed class CharacterSetUp(GameTables tables, PlayerTables start, CharacterRecords characters, Possessions possessions, Training training)
    : IEquipsPlayers, IGrowsPlayers
{
    /// <summary>Residents have evolved the characters that they have come so far with.</summary>
    private const double EvolvedFrom = 0.75;

    public int Order => HookOrder.Characters;

    public void Equip(Player player) => Meet(player, start.NewPlayer.CharacterIds);

    public void Grow(Player player, Growth growth)
    {
        var strangers = tables.Master.CharacterMasterResponse
            .Where(master => master.EvolutionCount == 0 && characters.FindOfGroup(player, master.CharacterGroupId) is null)
            .Select(static master => master.CharacterId)
            .ToArray();
        Meet(player, growth.Random.Some(strangers, growth.IsVeteran ? strangers.Length : growth.Between(0, strangers.Length)));
        foreach (var character in player.Characters)
        {
            var share = growth.Progress * (1 - (growth.Random.NextDouble() / 2));
            character.Exp = Math.Max(character.Exp, (long)(characters.MaxExpOf(character) * share));
            if (player.IsResident && share > EvolvedFrom && training.NextStageOf(character) is { } next)
            {
                (character.Exp, character.CharacterId) = (characters.MaxExpOf(character), next.CharacterId);
            }
        }
    }

    private void Meet(Player player, IEnumerable<int> ids) => possessions.Give(player, ids.Select(static id => new Reward(ObjectCategory.Character, id, 1)));
}
