using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts.Roulette;

public enum RoulettePhase
{
    /// <summary>Standing, or winding up.</summary>
    Start,
    Fast,
    Middle,
    Slow,
    Stop,
    End,
}

/// <summary>The three reels that reveal an accessory's extra skills, and how they would read at the lower qualities.</summary>
public sealed record AccessoryCraftRoulette(
    AccessoryQuality FinalQuality,
    List<AccessoryEffectReelElementResponse[]> EffectReelList,
    List<AccessoryEffectReelElementResponse[]> EffectReelListDummyNQ,
    List<AccessoryEffectReelElementResponse[]> EffectReelListDummyHQ);

/// <summary>The run of one reel. It goes by frames, so it stops on the drum that the server chose however long those take.</summary>
public sealed class AccessoryCraftRouletteReel
{
    /// <summary>How far it runs past its drum before it springs back.</summary>
    public const float Overshoot = 0.1f;

    private const int TargetSpinNum = 70;
    private const float MoveFast = 0.5f;
    private const float MoveMiddle = 0.25f;
    private const float MoveSlow = 0.05f;
    private const int FramesSlow = 10;
    private const int FramesStop = 2;

    private readonly AccessoryCraftRoulette roulette;
    private readonly int index;
    private readonly int framesFast;
    private readonly int framesMiddle;
    private int passedFrame;

    /// <param name="reelNum">From 1.</param>
    /// <param name="frameMiddleMultiple">How many drums pass at middle speed, about.</param>
    public AccessoryCraftRouletteReel(int reelNum, AccessoryCraftRoulette roulette, int frameMiddleMultiple)
    {
        (this.roulette, index) = (roulette, reelNum - 1);
        var cells = roulette.EffectReelList[index];
        (DrumNum, SelectedIndex) = (cells.Length, Array.IndexOf(cells, cells.First(static cell => cell.IsSelected)));

        // At the best quality the later reels keep the player waiting for a turn more each.
        var (offset, rest) = ((SelectedIndex + DrumNum - 1) % DrumNum, TargetSpinNum % DrumNum);
        var suspense = roulette.FinalQuality == AccessoryQuality.SHQ ? index * DrumNum : 0;
        framesMiddle = (int)((rest - offset + suspense + frameMiddleMultiple) / MoveMiddle) + 2;
        framesFast = 2 * (int)(TargetSpinNum - rest + offset - (MoveMiddle * framesMiddle) - (FramesSlow * MoveSlow));
    }

    public int DrumNum { get; }

    public int SelectedIndex { get; }

    public ReactiveProperty<RoulettePhase> Phase { get; } = new(RoulettePhase.Start);

    /// <summary>The drum on the centre line, counted on beyond the last.</summary>
    public ReactiveProperty<float> Position { get; } = new(1);

    /// <summary>What a drum says while the show pretends to some quality.</summary>
    public AccessoryEffectReelElementResponse GetDrum(int drum, AccessoryQuality staged)
    {
        var cells = (staged >= roulette.FinalQuality ? roulette.EffectReelList : staged == AccessoryQuality.HQ ? roulette.EffectReelListDummyHQ : roulette.EffectReelListDummyNQ)[index];
        return cells[drum == cells.Length && drum == DrumNum - 1 ? 1 : drum % cells.Length];
    }

    /// <summary>Moves on by a frame.</summary>
    public void Step()
    {
        var (move, frames) = Phase.Value switch
        {
            RoulettePhase.Fast => (MoveFast, framesFast),
            RoulettePhase.Middle => (MoveMiddle, framesMiddle),
            RoulettePhase.Slow => (MoveSlow, FramesSlow),
            RoulettePhase.Stop => (MoveSlow, FramesStop),
            _ => throw new InvalidOperationException("The reel isn't running."),
        };
        Position.Value += move;
        if (++passedFrame >= frames)
        {
            passedFrame = 0;
            Phase.Value++;
        }
    }

    public void Skip() => (Position.Value, Phase.Value) = (SelectedIndex, RoulettePhase.End);
}
