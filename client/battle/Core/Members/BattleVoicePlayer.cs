/*
 * Collects the lines a fighter is asked to say and says the chosen ones in turn. Play admits
 * requests by priority; Update turns them into lines through Select and starts the next line when
 * the player is silent. requestPriority ranks what is being collected and playPriority what is
 * being said, and both fall back to 0 when there is nothing left.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>
/// The voice of one fighter. Lines asked for within a frame are sorted out: the most important ones are said in turn.
/// </summary>
public sealed class BattleVoicePlayer
{
    /// <summary>The first of these that is asked for silences all others outside its row.</summary>
    private static readonly int[][] selections =
    [
        [BattleVoice.DangerL, BattleVoice.DamageS, BattleVoice.DamageL],
        [BattleVoice.DangerS, BattleVoice.DamageS, BattleVoice.DamageL],
        [BattleVoice.Stunned],
        [BattleVoice.Provoked],
    ];

    private readonly VoicePlayer player = new();
    private readonly List<PlayInfo> requests = [];
    private List<PlayInfo> lines = [];
    private int requestPriority;
    private int playPriority;

    /// <param name="ignoreAffect">Keeps the line out of what battles do to voices.</param>
    public void Play(int voiceSetId, int voiceId, bool ignoreAffect)
    {
        var priority = BattleVoice.PriorityOf(voiceId);
        // An equal priority may interrupt what is being said unless the line is exclusive; a lower
        // one is turned away.
        if (voiceSetId < 1 || voiceId < 1
            || priority < playPriority || (priority == playPriority && BattleVoice.IsExclusive(voiceId))
            || priority < requestPriority)
        {
            return;
        }

        if (priority > requestPriority)
        {
            requests.Clear();
            requestPriority = priority;
        }

        // The first request for a line wins, with its voice set and its ignoreAffect.
        if (!requests.Exists(request => request.VoiceId == voiceId))
        {
            requests.Add(new(voiceSetId, voiceId, ignoreAffect));
        }
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (requests.Count > 0)
        {
            player.Stop();
            // Lines left over from the batch before are dropped. Select builds a new list, so
            // clearing requests next leaves it whole.
            lines = Select(requests);
            playPriority = requestPriority;
            requests.Clear();
            requestPriority = 0;
        }

        if (player.IsPlaying())
        {
            return;
        }

        if (lines.Count == 0)
        {
            playPriority = 0;
            return;
        }

        var line = lines[0];
        lines.RemoveAt(0);
        player.Play($"btv_{line.VoiceSetId:000000}_{line.VoiceId:000}", category: line.IgnoreAffect ? Category.Voice : null);
    }

    /// <summary>
    /// Of DangerS, DamageS and DamageL, the second row matches, DamageL puts out DamageS, and the
    /// result is DamageL, then DangerS. If no row matches, none is dropped for its row.
    /// </summary>
    private static List<PlayInfo> Select(List<PlayInfo> requests)
    {
        var selection = Array.Find(selections, row => requests.Exists(request => request.VoiceId == row[0]));
        var isHurtBadly = requests.Exists(static request => request.VoiceId == BattleVoice.DamageL);
        return [.. requests
            .Where(request => selection?.Contains(request.VoiceId) ?? true)
            .Where(request => !(isHurtBadly && request.VoiceId == BattleVoice.DamageS))
            .OrderBy(static request => request.VoiceId is not (BattleVoice.DamageS or BattleVoice.DamageL))];
    }

    private readonly record struct PlayInfo(int VoiceSetId, int VoiceId, bool IgnoreAffect);
}
