using System.Security.Cryptography;
using Solvane.Share.Logics.Character;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.Job;

namespace Solvane.Server.Tables;

/// <summary>What designers wrote: the tables that every client loads, and those that only the server reads.</summary>
public sealed class GameTables
{
    /// <summary>Clients count skill levels in ten-thousandths.</summary>
    public const int RawSkillLevel = 10_000;

    private GameTables(string folder, TableFolder files)
    {
        Master = files.Read<InitialMasterDataResponse>();
        Areas = Discovery.ClassesOf<ITables>().ToDictionary(static type => type, type => (ITables)files.Read(type));
        Hash = HashOf(folder);
        ContentFolder = Path.GetDirectoryName(Path.GetFullPath(folder))!;
        foreach (var area in Areas.Values.OrderBy(static area => area.GetType().Name, StringComparer.Ordinal))
        {
            area.Complete(this);
        }
    }

    public InitialMasterDataResponse Master { get; }

    public IReadOnlyDictionary<Type, ITables> Areas { get; }

    public string ContentFolder { get; }

    public IReadOnlyDictionary<int, CharacterMasterResponse> Characters => field ??= Master.CharacterMasterResponse.ToDictionary(row => row.CharacterId);

    public IReadOnlyDictionary<int, CommandSkillMasterResponse> Skills => field ??= Master.CommandSkillMasterResponse.ToDictionary(row => row.CommandSkillId);

    public IReadOnlyDictionary<int, JobMasterResponse> Jobs => field ??= Master.JobMasterResponses.ToDictionary(row => row.JobId);

    public IReadOnlyDictionary<int, ArticleMasterResponse> Articles => field ??= Master.ArticleMasterResponses.ToDictionary(row => row.ArticleId);

    public CharacterGrowLogics Growth => field ??= new(Master.CharacterGrowMastersResponse.LevelMaster, Master.CharacterGrowMastersResponse.GrowPatternMaster);

    /// <summary>Changes with any table and with the form of the records.</summary>
    public string Hash { get; }

    public static GameTables Load(string folder)
    {
        var files = new TableFolder(folder);
        var tables = new GameTables(folder, files);
        return files.Unknown().FirstOrDefault() is { } unknown
            ? throw new FormatException($"{unknown} is no table.")
            : tables;
    }

    /// <summary>An area's own tables.</summary>
    public T Of<T>()
        where T : ITables => (T)Areas[typeof(T)];

    /// <summary>A skill as someone has it.</summary>
    public ViewableCommandSkillResponse SkillOf(int id, int level = 1)
    {
        var skill = Skills[id];
        return new()
        {
            CommandSkillId = id,
            CommandSkillType = skill.CommandSkillType,
            Cost = Less(Less(skill.CostFrom, SkillBonusType.MpCostReduction), SkillBonusType.TpCostReduction),
            WaitTime = Less(skill.WaitTimeFrom, SkillBonusType.WaitTimeReduction),
            RecastTime = Less(skill.RecastTimeFrom, SkillBonusType.CtReduction),
            RawSkillLevel = level * RawSkillLevel,
            IsOwned = true,
            Desc = level > 1 && skill.LevelBonuses.All(bonus => bonus.Level <= level) ? skill.LevelMaxDesc : skill.Level1Desc,
        };

        int Less(int value, SkillBonusType type) =>
            Math.Max(0, value - skill.LevelBonuses.Where(bonus => bonus.BonusType == type && bonus.Level <= level).Sum(static bonus => bonus.Value1));
    }

    private static string HashOf(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(GameTables).Module.ModuleVersionId.ToByteArray());
        hash.AppendData(typeof(InitialMasterDataResponse).Module.ModuleVersionId.ToByteArray());
        foreach (var path in Directory.GetFiles(folder).Order(StringComparer.Ordinal))
        {
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(path)));
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
