using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Core.Extensions;

public static class BattleQuestMasterExtensions
{
    /// <summary>Whether the player's deck is above the power at which the quest warns.</summary>
    public static bool HasEnoughPower(this IBattleQuestMasterResponse master) =>
        master.WarningPower is not { } warning || warning < ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.TotalParameter;
}
