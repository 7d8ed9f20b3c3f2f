using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>The bonus for players who come back after a long time. On its first day the home screen explains what it is about.</summary>
public sealed class ComebackLoginBonusInfo : LoginBonusInfoBase
{
    public ComebackLoginBonusInfo(LoginBonusResponse response)
    {
        ComebackLoginBonus = response.ComebackLoginBonus;
        ComebackCurrentInfo = new(ComebackLoginBonus);
        ApplicationContext.Current.IsShowComebackHelpPopup |= ComebackCurrentInfo.CurrentCount == 1;
    }

    public ComebackLoginBonusResponse ComebackLoginBonus { get; }

    public ComebackLoginBonusDetailInfo ComebackCurrentInfo { get; }
}

/// <summary>How far the player has come.</summary>
public sealed class ComebackLoginBonusDetailInfo(ComebackLoginBonusResponse response)
    : LoginBonusRun(response.AllItems, response.UnlockedBonusPageNo, response.UnlockedBonusOrder);
