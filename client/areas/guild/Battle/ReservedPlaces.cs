/*
 * Finds who holds a reserved place and brings the reservations of the guild's members up to date.
 * Both work on the user records in the shared guild model, so an update reaches whatever observes
 * that list.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>Who wants to stand where in the guild's next battles.</summary>
public static class ReservedPlaces
{
    private static ReactiveProperty<GuildUserResponse[]> Members => GuildModel.Instance().LastStatus.Users;

    /// <summary>None if the place is free.</summary>
    public static GuildUserResponse? HolderOf(this GuildUserResponse[] members, GuildBattleFieldType field, PlayerPosition position) =>
        Array.Find(members, user => user.GetReservedFieldType(false) == field && user.GetReservedFieldPos(false) == position);

    /// <summary>Asks what the others have reserved meanwhile.</summary>
    public static IObservable<Unit> UpdateAsync() => new SolvaneClient().GuildBattle.GetUserReservedFieldsAsync().Do(static reply =>
    {
        // The ids must be unique, as ToDictionary throws on a duplicate.
        var reserved = reply.ToDictionary(static entry => entry.Uid);
        foreach (var member in Members.Value)
        {
            // A member missing from the reply gets a blank entry, which clears a reservation given
            // up in the meantime.
            var entry = reserved.GetValueOrDefault(member.Uid) ?? new();
            (member.ReservedFieldType, member.ReservedFieldPos) = (entry.ReservedFieldType, entry.ReservedFieldPos);
            (member.ReservedFieldType2, member.ReservedFieldPos2) = (entry.ReservedFieldType2, entry.ReservedFieldPos2);
        }

        // The members were changed in place, which the property can't notice. A new array makes it
        // notify, and only after the last member is updated.
        Members.Value = [.. Members.Value];
    }).ToUnit();
}
