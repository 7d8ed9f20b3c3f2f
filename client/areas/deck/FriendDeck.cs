using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Deck;

namespace Solvane.Quorin.Areas.Deck.Scripts;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>Another player's deck.</summary>
public sealed class FriendDeck : DeckBase
{
    private Job[] jobs = [];

    public FriendDeck(uint friendUid, DeckJobResponse response)
    {
        FriendUid = friendUid;
        UpdateDeckInfo(response);
    }

    public uint FriendUid { get; }

    public override IEnumerable<Job> Jobs => jobs;

    public void UpdateDeckInfo(DeckJobResponse response)
    {
        RoleType = response.Deck.RoleType;
        Name = response.Deck.Name;
        jobs = [.. response.Jobs.Select(job => new Job(job))];
        Job = jobs.First(job => job.JobId == response.Deck.JobId);
        DeckCharacters = new();
        foreach (var (position, character) in response.DeckCharacterEntities)
        {
            DeckCharacters.Add(position, character is null ? null : new(character));
        }

        DeckAccessories = [.. response.Deck.Accessories.Select(slot =>
            new FriendDeckAccessory(slot, response.DeckAccessoryEntities[$"{(int)slot.AccessoryCategory}_{slot.Position}"]))];
        UpdateParameters();
    }
}

/// <summary>A place for an accessory in another player's deck.</summary>
public sealed class FriendDeckAccessory(DeckAccessoryResponse deckAccessoryResponse, AccessoryResponse? accessoryResponse)
    : DeckAccessory(deckAccessoryResponse, deckAccessoryResponse.UserAccessoryId is null || accessoryResponse is null ? null : new(accessoryResponse));
