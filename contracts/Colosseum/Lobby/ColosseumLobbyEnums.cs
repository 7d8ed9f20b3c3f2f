/*
 * Result code of ColosseumLobbyMatchOrCreateResponse, read together with its Room and
 * PollingInterval.
 */
namespace Solvane.Share.HubResponses.Colosseum;

public enum ColosseumLobbyMatchOrCreateResult
{
    Matching = 0,
    Created = 1,
}
