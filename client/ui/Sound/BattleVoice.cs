/*
 * Numbers the battle lines and ranks them. PriorityOf turns a number into a rank, and IsExclusive
 * marks the lines about being hurt, provoked or stunned. PriorityOf relies on IsExclusive for its
 * rank of 100, so that the set of those lines is kept in one place.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>The lines that a fighter says in battle.</summary>
public static class BattleVoice
{
    public const int ActionAttackS = 11;
    public const int ActionMagicS = 21;
    public const int ActionAttackL = 31;
    public const int ActionMagicL = 41;
    public const int ActionHeal = 51;
    public const int ActionBuff = 61;
    public const int ActionDebuff = 71;
    public const int ActionCall = 81;
    public const int ActionSpecial = 91;
    public const int Summon = 101;
    public const int Musou = 111;
    public const int Provoke = 121;
    public const int DamageS = 201;
    public const int DamageL = 211;
    public const int DangerS = 221;
    public const int DangerL = 231;
    public const int Provoked = 301;
    public const int Dead = 311;
    public const int Resurrect = 321;
    public const int Join = 401;
    public const int QuestStart = 411;
    public const int WaveTransite = 421;
    public const int Win = 431;
    public const int Lose = 441;
    public const int Special = 501;
    public const int Stunned = 511;
    public const int BossAppearance = 601;
    public const int BossEscape = 611;
    public const int BossDefeat = 621;

    /// <summary>
    /// The arms are tried from the top, so a number named in an earlier arm never reaches
    /// IsExclusive. DamageS (201) is in none of them and gets 100, while an unlisted number such as
    /// 202 gets 0. A new constant ranks 0 until it is added here or to IsExclusive.
    /// </summary>
    internal static int PriorityOf(int voiceId) => voiceId switch
    {
        Join or QuestStart or WaveTransite or Win or Lose or BossAppearance or BossEscape or BossDefeat => 400,
        Dead => 310,
        Resurrect => 300,
        ActionAttackS or ActionMagicS or ActionAttackL or ActionMagicL or ActionHeal or ActionBuff or ActionDebuff or ActionCall
            or ActionSpecial or Summon or Musou or Provoke or Special => 200,
        _ when IsExclusive(voiceId) => 100,
        _ => 0,
    };

    /// <summary>Whether the line is dropped while another of its priority sounds.</summary>
    internal static bool IsExclusive(int voiceId) => voiceId is DamageS or DamageL or DangerS or DangerL or Provoked or Stunned;
}
