using System.Globalization;
using Solvane.Share.Responses.Character;

namespace Solvane.Server;

/// <summary>Answers the calls that raise characters. A refusal tells the client how things really are.</summary>
internal sealed class CharacterGrowth(
    Session session, GameTables tables, CharacterRecords characters, StackRecords stacks, Possessions possessions, Training training) : IAnswers<ICharacter>
{
    private const int MostSkillPieces = 5;
    private const int MostMembers = 10;
    private const string NotOwned = "找不到這個角色。";
    private const string Unfit = "這些材料不能這樣使用。";

    private Player Player => session.Player;

    public string GetSkillDescAsync(int commandSkillId, int skillLevel, int extraSkillLevel)
    {
        Refusal.Unless(tables.Skills.ContainsKey(commandSkillId));
        return tables.SkillOf(commandSkillId, skillLevel).Desc;
    }

    public GrowExecuteResultResponse UseGrowMaterialAsync(int characterId, string[] materialStrings)
    {
        var character = FindOwned(characterId) ?? throw GrowRefusal(NotOwned);
        Require(training.RoomOf(character) > 0, "這個角色已經是最高等級了。");
        training.Feed(Player, character, Spend(Read(materialStrings, CharacterGrowMaterialType.ExperienceMaterial), material => PointsOf(material, character)));
        return Tell(character, hasGrown: true);
    }

    public GrowExecuteResultResponse UseSkillGrowMaterialAsync(int characterId, string[] materialStrings)
    {
        var character = FindOwned(characterId) ?? throw GrowRefusal(NotOwned);
        var uses = Read(materialStrings, CharacterGrowMaterialType.SkillLevelMaterial);
        Require(character.SkillLevel < characters.MaxSkillLevelOf(character), "這個技能已經是最高等級了。");
        Require(uses.Sum(static use => (long)use.Count) <= MostSkillPieces, $"一次最多只能使用{MostSkillPieces}個材料。");
        return Tell(character, training.Practise(Player, character, (int)Spend(uses, material => PointsOf(material, character))));
    }

    public GrowBulkExecuteResultResponse UseGrowMaterialBulkAsync(int[] groupIds, string[] materialStrings)
    {
        Require(groupIds is { Length: <= MostMembers } && groupIds.Distinct().Count() == groupIds.Length, NotOwned);
        var members = Array.ConvertAll(groupIds, group => characters.FindOfGroup(Player, group) ?? throw GrowRefusal(NotOwned));
        Require(members.Any(member => training.RoomOf(member) > 0), "大家都已經是最高等級了。");

        var exp = Spend(
            Read(materialStrings, CharacterGrowMaterialType.ExperienceMaterial),
            static material => material.CanBulkUse ? material.GetPoint(default, CommandSkillCategory.None) : 0);
        training.Share(Player, members, exp);
        return new() { Characters = characters.Of(Player), Materials = stacks.GrowMaterials(Player) };
    }

    public EvolutionResultResponse UseEvolutionMaterialAsync(int characterId)
    {
        var character = FindOwned(characterId) ?? throw EvolutionRefusal(NotOwned);
        var needs = tables.Characters[characterId].EvolutionMaterials;
        Reward[] cost = [.. needs.Select(static need => new Reward(ObjectCategory.AccessoryMaterial, need.MaterialId, need.Num))];
        var obstacle = training.NextStageOf(character) is null || cost is [] ? "這個角色已經無法再進化了。"
            : training.RoomOf(character) > 0 ? "達到最高等級才能進化。"
            : !possessions.TryTake(Player, cost) ? "進化材料不足。"
            : null;
        if (obstacle is not null)
        {
            throw EvolutionRefusal(obstacle);
        }

        training.Evolve(Player, character);
        return new()
        {
            Character = characters.Of(Player, character),
            UseAccessoryMaterials = [.. needs.Select(static need => new EvolutionResultMaterialResponse { MaterialId = need.MaterialId, UseNum = need.Num })],
        };
    }

    private OwnedCharacter? FindOwned(int characterId) => Player.Characters.Find(character => character.CharacterId == characterId && characters.IsKnown(character));

    private int PointsOf(GrowMaterialMasterResponse material, OwnedCharacter character)
    {
        var master = tables.Characters[character.CharacterId];
        return material.IsMeantFor(master.CharacterGroupId) ? material.GetPoint(master.Rank, tables.Skills[master.CommandSkillId].CommandSkillCategory) : 0;
    }

    /// <summary>Each text is an id and a count. Those of which none are used are left out.</summary>
    private Use[] Read(string[]? texts, CharacterGrowMaterialType type)
    {
        var uses = Array.ConvertAll(texts ?? [], text =>
            text?.Split(',') is [var id, var count] && Number(id) is { } materialId && Number(count) is { } pieces
            && tables.Master.GrowMaterialMasterResponses.FirstOrDefault(row => row.MaterialId == materialId && row.Type == type) is { } material
                ? new Use(material, pieces)
                : throw GrowRefusal(Unfit));
        Require(uses.DistinctBy(static use => use.Material).Count() == uses.Length && uses.Any(static use => use.Count > 0), Unfit);
        return Array.FindAll(uses, static use => use.Count > 0);

        static int? Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    /// <summary>Takes the materials, each of which must be of some use, and gives their points.</summary>
    private long Spend(Use[] uses, Func<GrowMaterialMasterResponse, int> pointsOf)
    {
        Require(uses.All(use => pointsOf(use.Material) > 0), Unfit);
        Require(possessions.TryTake(Player, [.. uses.Select(static use => new Reward(ObjectCategory.CharacterGrowMaterial, use.Material.MaterialId, use.Count))]), "材料不足。");
        return uses.Sum(use => (long)pointsOf(use.Material) * use.Count);
    }

    private GrowExecuteResultResponse Tell(OwnedCharacter character, bool hasGrown) =>
        new() { Character = characters.Of(Player, character), Materials = stacks.GrowMaterials(Player), Result = hasGrown };

    private void Require(bool isMet, string message)
    {
        if (!isMet)
        {
            throw GrowRefusal(message);
        }
    }

    private Exception GrowRefusal(string message) => Refusal.With(
        new CharacterGrowErrorMessageResponse { Title = "無法強化", Message = message, Characters = characters.Of(Player), Materials = stacks.GrowMaterials(Player) });

    private Exception EvolutionRefusal(string message) => Refusal.With(
        new CharacterEvolutionErrorMessageResponse { Title = "無法進化", Message = message, Characters = characters.Of(Player), Materials = stacks.AccessoryMaterials(Player) });

    private readonly record struct Use(GrowMaterialMasterResponse Material, int Count);
}
