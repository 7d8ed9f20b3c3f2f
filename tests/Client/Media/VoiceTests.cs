using Solvane.Quorin.Features.Audio;

namespace Client.Tests.Media;

public sealed class VoiceTests : SoundTest
{
    public static TheoryData<int[], int[]> Requests => new()
    {
        { [BattleVoice.DamageS, BattleVoice.DangerL, BattleVoice.ActionHeal], [BattleVoice.ActionHeal] },
        { [BattleVoice.DangerL, BattleVoice.DamageS], [BattleVoice.DamageS, BattleVoice.DangerL] },
        { [BattleVoice.DangerS, BattleVoice.DamageS, BattleVoice.DamageL], [BattleVoice.DamageL, BattleVoice.DangerS] },
        { [BattleVoice.DamageL, BattleVoice.Stunned], [BattleVoice.Stunned] },
        { [BattleVoice.Win, BattleVoice.Win, BattleVoice.Dead], [BattleVoice.Win] },
    };

    [Theory]
    [MemberData(nameof(Requests))]
    public void A_fighter_says_what_matters_most(int[] asked, int[] said)
    {
        AddVoices(asked.Distinct().Select(Cue));
        var fighter = new BattleVoicePlayer();
        foreach (var voice in asked)
        {
            fighter.Play(1, voice, ignoreAffect: false);
        }

        var heard = new List<string>();
        for (var frame = 0; frame < 300; frame++)
        {
            fighter.Update();
            heard.AddRange(Playing.Except(heard));
            Player.Play(1 / 30f);
        }

        Assert.Equal(said.Select(Cue), heard);
    }

    [Fact]
    public void A_fighter_is_interrupted_only_by_what_matters_more()
    {
        AddVoices(Cue(BattleVoice.DamageS), Cue(BattleVoice.DamageL), Cue(BattleVoice.ActionHeal));
        var fighter = new BattleVoicePlayer();

        Say(BattleVoice.DamageS);
        Say(BattleVoice.DamageL);
        Assert.Equal([Cue(BattleVoice.DamageS)], Playing);

        Say(BattleVoice.ActionHeal);
        Assert.Equal([Cue(BattleVoice.ActionHeal)], Playing);

        void Say(int voice)
        {
            fighter.Play(1, voice, ignoreAffect: false);
            fighter.Update();
            Player.Play(0.1f);
        }
    }

    [Fact]
    public void A_speaker_refuses_lines_that_matter_less()
    {
        AddVoices("one", "two");
        var speaker = new VoicePlayer();
        speaker.Play("one", priority: 2);

        Assert.Null(speaker.Play("two", priority: 1));
        Assert.Equal(["one"], Playing);

        Assert.NotNull(speaker.Play("two", priority: 2));
        Assert.Equal(["two"], Playing);
    }

    private static string Cue(int voice) => $"btv_000001_{voice:000}";
}
