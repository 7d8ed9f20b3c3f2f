using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Server.Battles;

/// <summary>All that a player brings into a battle: a copy, which later changes to the deck don't touch.</summary>
internal sealed record Loadout
{
    /// <summary>0 for a mercenary.</summary>
    public uint Uid { get; init; }

    public required string Name { get; init; }

    public required RoleType Role { get; init; }

    public required int JobId { get; init; }

    public required AvatarInfoResponse Avatar { get; init; }

    public required StatusResponse Status { get; init; }

    public required SkillSlot[] Skills { get; init; }

    public SupportSkillResponse[] Supports { get; init; } = [];

    /// <summary>What the figure says by itself.</summary>
    public Dictionary<AutoSerifType, string> Lines { get; init; } = [];

    public int Luck { get; init; }

    /// <summary>What the day adds to the luck, or takes from it.</summary>
    public int Fortune { get; init; }

    /// <summary>The same with attack, dexterity, recovery and HP multiplied.</summary>
    /// <param name="rate">In basis points.</param>
    public Loadout Scaled(int rate) => this with { Status = Statuses.Scaled(Status, rate) };

    /// <summary>The same with at least this power.</summary>
    public Loadout LiftedTo(int power) => Status.TotalPower() is var own && own < power ? Scaled((int)(power * 10_000L / Math.Max(1, own))) : this;
}

/// <summary>A skill and the button on which it sits: 1 to 10 for characters, 11 and 12 for the job, from 21 on for its great and its limited skills.</summary>
internal sealed record SkillSlot(int SkillId, int Position, int RawLevel = GameTables.RawSkillLevel, int MaxRawLevel = 0, int? CharacterId = null);
