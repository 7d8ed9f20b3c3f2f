using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Server;

using static GachaEffectGateStepType;

/// <summary>Plans the show of a draw. It may hint and it may tease, but it always ends in the colour of the best result.</summary>
internal static class GachaShows
{
    /// <summary>The bundle with all that a summoning shows.</summary>
    public const string Stage = "gacha_stage";
    private const int GateSound = 951;
    private const int RiseSound = 952;
    private const int ChangeSound = 953;
    private const int BreakSound = 954;

    public static GachaEffectResponse Plan(CharacterRank best, Random random)
    {
        var color = (GachaEffectGateRank)best;
        var isSudden = color == GachaEffectGateRank.Purple && random.Chance(0.3);
        var isSlow = color == GachaEffectGateRank.Gold && random.Chance(0.3);

        // A sudden end comes out of a show that has promised little.
        var promised = isSudden ? GachaEffectGateRank.Silver : color;
        var between = Enum.GetValues<GachaEffectGateRank>().Where(rank => rank > GachaEffectGateRank.Bronze && rank < color && rank <= promised && random.Chance(0.7));
        return new()
        {
            InitialGateRank = GachaEffectGateRank.Bronze,
            WaitEffect = SetFor(promised, random),
            GateSteps =
            [
                Step(DoorOpen, GachaEffectGateRank.Bronze, 1, Sound(GateSound), Voice(1)),
                .. between.Select(static (rank, index) => Step(FirstChange + index, rank, 0, Sound(ChangeSound))),
                Ending(color, isSudden, isSlow),
            ],
        };
    }

    private static GachaEffectGateStepResponse Ending(GachaEffectGateRank color, bool isSudden, bool isSlow) => color switch
    {
        GachaEffectGateRank.Purple when isSudden => Step(SuddenChange, color, 1, Movie(GachaEffectDetailType.ScreenGlassBreakMovie, "Glass_01"), Sound(BreakSound), Vibration(), Voice(3)),
        GachaEffectGateRank.Purple => Step(FinalChange, color, 1, Movie(GachaEffectDetailType.SlowMotionCutIn, "Cutin_01"), Sound(ChangeSound), Fireworks(), Vibration(), Voice(3)),
        GachaEffectGateRank.Gold when isSlow => Step(FinalChange, color, 0, Movie(GachaEffectDetailType.SlowMotionMovie, "Gold_Slow"), Sound(ChangeSound), Fireworks(), Voice(2)),
        GachaEffectGateRank.Gold => Step(FinalChange, color, 0, Sound(ChangeSound), Fireworks(), Voice(2)),
        _ => Step(FinalChange, color, 0, Sound(ChangeSound)),
    };

    private static GachaEffectWaitPatternResponse SetFor(GachaEffectGateRank promised, Random random)
    {
        var most = ((int)promised / (int)GachaEffectGateRank.Bronze) - 1;
        return new()
        {
            CameraAssetSource = Asset("Camera"),
            DidezuAssetSource = Asset("Didezu"),
            MagicSquareAssetSource = Asset("MagicSquare"),
            PushButtonAssetSource = Asset($"PushButton0{Math.Max(1, Hint())}"),
            UnderViewObjectAssetSource = Asset($"UnderViewObject_Spriggans0{Hint() + 1}"),
            TopViewObjectAssetSource = Hint() >= 2 ? Asset("TopViewObject") : null!,
        };

        int Hint() => random.Chance(0.6) ? most : random.Next(most + 1);
    }

    private static GachaEffectGateStepResponse Step(GachaEffectGateStepType type, GachaEffectGateRank rank, int loops, params GachaEffectDetailResponse[] details) => new()
    {
        GateStepType = type,
        GateRank = rank,
        LoopCount = loops,
        EffectGroups =
        [
            new() { EffectTime = GachaEffectLoopEffectTime.OnDoorChange, EffectDetails = details },
            new() { EffectTime = GachaEffectLoopEffectTime.JustBeforeDoorChange, EffectDetails = [Sound(RiseSound)] },
            new() { EffectTime = GachaEffectLoopEffectTime.SlowMotionOmen, EffectDetails = [Sound(RiseSound)] },
        ],
    };

    private static QuorinAssetSourceResponse Asset(string name) => GachaCatalogue.Asset(Stage, name);

    private static GachaEffectDetailResponse Sound(int id) => new() { EffectDetailType = GachaEffectDetailType.SE, SoundId = id };

    private static GachaEffectDetailResponse Voice(int id) => new() { EffectDetailType = GachaEffectDetailType.Voice, SoundId = id };

    private static GachaEffectDetailResponse Movie(GachaEffectDetailType type, string name) => new() { EffectDetailType = type, MovieName = name };

    private static GachaEffectDetailResponse Vibration() => new() { EffectDetailType = GachaEffectDetailType.Vibration };

    private static GachaEffectDetailResponse Fireworks() => new() { EffectDetailType = GachaEffectDetailType.GateEffect1, AssetSource = Asset("GateEffect") };
}
