/*
 * Turns the rows of the mercenary table into loadouts for battles and into records for clients.
 * LoadoutOf puts a row's own skills and stats together with its job's skills and scales the result
 * to the wanted level. RecordOf builds on that loadout, so the numbers a client sees are the ones
 * that fight. Neither checks the id, so callers ask Knows first when it comes from a client.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server.Battles;

/// <summary>The computer players who fill a party's empty places, at any level.</summary>
internal sealed class Mercenaries(GameTables tables, BattleTables battleTables, BattleBook book, Loadouts loadouts, AvatarSetUp avatars)
{
    /// <summary>
    /// Two rows with the same id would make the construction throw.
    /// </summary>
    private readonly Dictionary<int, MercenaryRow> byId = battleTables.Mercenary.ToDictionary(static row => row.CpuPlayerId);

    public bool Knows(int id) => byId.ContainsKey(id);

    /// <summary>
    /// Throws for an id that Knows denies, as do the methods below.
    /// </summary>
    public RoleType RoleOf(int id) => tables.Jobs[byId[id].JobId].RoleType;

    /// <summary>Mercenaries leave the skills that take the whole screen to people.</summary>
    public Loadout LoadoutOf(int id, int level)
    {
        var row = byId[id];
        var job = tables.Jobs[row.JobId];
        var avatar = avatars.AvatarOf(row.Sex);
        (avatar.AvatarHairId, avatar.AvatarFaceId, avatar.AvatarHairColorId, avatar.AvatarEyeColorId) = (row.HairId, row.FaceId, row.HairColorId, row.EyeColorId);
        // SkillsOf numbers the job's skills before the filter here, so those that remain keep
        // their positions: with 21 dropped, 22 stays 22.
        return new Loadout
        {
            Name = row.Name,
            Role = job.RoleType,
            JobId = job.JobId,
            Avatar = avatar,
            Status = book.StatusOf(BattleConstants.PlayerDefault, Power.Create(row.Attack, row.Dexterity, row.Recovery, row.MaxHp), row.Supports),
            Skills =
            [
                .. row.SkillIds.Select(static (skill, index) => new SkillSlot(skill, index + 1)),
                .. loadouts.SkillsOf(job).Where(slot => tables.Skills[slot.SkillId].CommandSkillType != CommandSkillType.JobOugi),
            ],
            Supports = row.Supports,
            Lines = loadouts.LinesOf(id),
        }.Scaled(BattleBook.Grown(book.Rules.MercenaryGrowthPerLevel, level));
    }

    public CpuPlayerResponse RecordOf(int id, int level)
    {
        // Positions become dictionary keys below and must differ. The row's skills count from 1
        // and the job's begin at 11, so a row has room for ten.
        var loadout = LoadoutOf(id, level);
        return new()
        {
            CpuPlayerId = id,
            Level = level,
            Name = loadout.Name,
            RoleType = loadout.Role,
            JobId = loadout.JobId,
            JobName = tables.Jobs[loadout.JobId].JobName,
            MaxHp = loadout.Status.MaxHp,
            Attack = loadout.Status.Attack,
            Dexterity = loadout.Status.Dexterity,
            Recovery = loadout.Status.Recovery,
            Comment = byId[id].Comment,
            CommandSkills = loadout.Skills.Where(slot => tables.Skills[slot.SkillId].CommandSkillType != CommandSkillType.Limitation)
                .ToDictionary(static slot => slot.Position, slot => tables.SkillOf(slot.SkillId)),
            SupportSkills = loadout.Supports,
            AvatarInfo = loadout.Avatar,
        };
    }
}
