/*
 * Chooses which growth materials to spend on a whole deck and sends that choice to the server.
 * ChangeSelectMaterial adds up the experience that the deck's members lack, lets FillFrames pick
 * pieces for it, and publishes the result through Materials and TotalExp, which the views follow.
 * It works on SelectedDeck and NarrowDownType as they stand, so whoever sets SelectedDeck must
 * call ChangeSelectMaterial afterwards. GrowExecute spends what Materials then holds, and notes
 * the recommended deck for IsRecommendDeckChanged to compare with later.
 */
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The rarest materials that may be used. Its values are ranks.</summary>
public enum NarrowDownType
{
    [Label("R以下")]
    ROrBelow = 200,

    [Label("SR以下")]
    SrOrBelow = 300,

    [Label("SSR以下")]
    SsrOrBelow = 400,
}

public static class NarrowDownTypeExtensions
{
    /// <summary>
    /// Goes from SSR to SR to R and back to SSR, so a single button can reach each limit.
    /// </summary>
    public static NarrowDownType Next(this NarrowDownType type) => type switch
    {
        NarrowDownType.SsrOrBelow => NarrowDownType.SrOrBelow,
        NarrowDownType.SrOrBelow => NarrowDownType.ROrBelow,
        NarrowDownType.ROrBelow => NarrowDownType.SsrOrBelow,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}

/// <summary>Picks the materials that bring a whole deck to its highest levels. The server shares their experience out.</summary>
public sealed class CharacterGrowBulk
{
    /// <summary>
    /// Together the two limits cap one growth at 10 × 10 = 100 pieces.
    /// </summary>
    public const int materialFrameCount = 10;
    public const int materialFrameMaxSetNum = 10;

    public CharacterGrowBulk(CharacterGrowManager manager)
    {
        Manager = manager;
        SelectedDeck = new(DeckManager.GetCurrentDeck());
        ChangeSelectMaterial(NarrowDownType.SsrOrBelow);
    }

    public CharacterGrowManager Manager { get; }

    public DeckManager DeckManager { get; } = User.DeckManager;

    public ReactiveProperty<PlayerDeck> SelectedDeck { get; }

    /// <summary>A copy for each frame, whose number is that of the pieces in it.</summary>
    public ReactiveProperty<List<GrowMaterial>> Materials { get; } = new([]);

    public ReactiveProperty<long> TotalExp { get; } = new(0);

    public NarrowDownType NarrowDownType { get; private set; }

    /// <summary>The groups in the recommended deck when the last growth was asked for.</summary>
    public int[]? LastRecommendDeckCharacterIds { get; private set; }

    /// <summary>Tells each level that a gauge reaches.</summary>
    public Subject<(int DeckPosition, int Level)> UpdateCurrentDeckCharacterLevel { get; } = new();

    public RoleType CurrentRoleType => SelectedDeck.Value.RoleType;

    public int CurrentDeckId => SelectedDeck.Value.DeckId;

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>Fills the frames with the best materials, then takes the cheapest pieces back while the need stays covered.</summary>
    public static List<GrowMaterial> FillFrames(IEnumerable<GrowMaterial> stock, long need)
    {
        List<GrowMaterial> frames = need == 0 ? [] : [.. BestFirst(stock).SelectMany(Split).Take(materialFrameCount)];
        // Negative if even full frames fall short of the need, in which case nothing is taken
        // back.
        var surplus = ExpOf(frames) - need;
        // A cheapest piece is taken from the frame with the fewest, so that frames are emptied one
        // after another. The loop ends at the first piece that gives more than the surplus. With
        // 25 pieces of 100 points and a need of 1050, the frames hold 10, 10 and 5 and the surplus
        // is 1450; 14 pieces go back, which leaves 10 and 1, or 1100 points.
        while (surplus > 0 && BestFirst(frames).ThenByDescending(static frame => frame.Num).Last() is var cheapest && surplus >= cheapest.GenericPoint)
        {
            surplus -= cheapest.GenericPoint;
            if (--cheapest.Num == 0)
            {
                frames.Remove(cheapest);
            }
        }

        return frames;
    }

    public void ChangeSelectMaterial() => ChangeSelectMaterial(NarrowDownType);

    public void ChangeSelectMaterial(NarrowDownType narrowDownType)
    {
        // Must be set before Materials, whose subscribers read it for the button's label while
        // they are being told.
        NarrowDownType = narrowDownType;
        // Progress is read from the user's characters by group id, not from the deck's own
        // members. A member at or past its highest level counts as 0, so it can't lower the need
        // of the others.
        var need = MembersOf(SelectedDeck.Value)
            .Select(static member => User.CharacterList.GetCharacterByGroupId(member.CharacterGroupId)!)
            .Sum(member => member.Level >= member.CurrentMaxLevel ? 0 : Manager.GetNextExp(member.Rank, member.Exp, member.CurrentMaxLevel));
        // FillFrames makes a new list on every call, so subscribers are told even if the same
        // pieces are picked again.
        Materials.Value = FillFrames(User.GrowMaterialList.ByKey.Values.Where(material => material.CanBulkUse && material.Rank <= (int)narrowDownType), need);
        TotalExp.Value = ExpOf(Materials.Value);
    }

    public void ChangeNarrowDownType() => ChangeSelectMaterial(NarrowDownType.Next());

    public bool CanExecute() => Materials.Value.Exists(static frame => frame.Num > 0);

    public bool IsSelectConfirmMaterial() => Materials.Value.Exists(static frame => frame.IsConfirm);

    public bool IsSelectedDeckAllMax() => MembersOf(SelectedDeck.Value).All(static member => member.Level == member.CurrentMaxLevel);

    /// <summary>
    /// False before the first growth. The ids are compared one by one, so a new order of the same
    /// members counts as a change too.
    /// </summary>
    public bool IsRecommendDeckChanged() => LastRecommendDeckCharacterIds is { } before && !before.SequenceEqual(GetRecommended());

    /// <summary>Gives the number of kinds that were used.</summary>
    public IObservable<(int Count, bool Result)> GrowExecute()
    {
        LastRecommendDeckCharacterIds = GetRecommended();
        // Frames of one material are joined again: 10 and 1 pieces of material 7 go out as "7,11".
        // The length of the array is therefore the number of kinds.
        var materials = CharacterGrowManager.ToMaterialStrings(
            Materials.Value.GroupBy(static frame => frame.MaterialId, static (id, frames) => (id, frames.Sum(static frame => frame.Num))));
        return Manager.UseGrowMaterialBulkExecute(GroupsOf(SelectedDeck.Value), materials).Select(_ => (materials.Length, false));
    }

    /// <summary>
    /// Positions without a member hold null, which OfType drops.
    /// </summary>
    private static IEnumerable<Character> MembersOf(PlayerDeck deck) => deck.DeckCharacters.Values.OfType<Character>();

    private static int[] GroupsOf(PlayerDeck deck) => [.. MembersOf(deck).Select(static member => member.CharacterGroupId)];

    private static long ExpOf(List<GrowMaterial> frames) => frames.Sum(static frame => (long)frame.GenericPoint * frame.Num);

    private static IOrderedEnumerable<GrowMaterial> BestFirst(IEnumerable<GrowMaterial> materials) =>
        materials.OrderByDescending(static material => material.Rank).ThenByDescending(static material => material.GenericPoint);

    /// <summary>
    /// Turns 25 pieces into frames of 10, 10 and 5. They are clones because FillFrames lowers Num,
    /// which must not touch the user's stock.
    /// </summary>
    private static IEnumerable<GrowMaterial> Split(GrowMaterial material)
    {
        for (var left = material.Num; left > 0; left -= materialFrameMaxSetNum)
        {
            var frame = material.Clone();
            frame.Num = Math.Min(left, materialFrameMaxSetNum);
            yield return frame;
        }
    }

    /// <summary>
    /// Goes by the role of the current deck, not that of SelectedDeck. First throws if the role has
    /// no recommended deck.
    /// </summary>
    private int[] GetRecommended() => GroupsOf(DeckManager.GetDecks(DeckManager.CurrentDeck.Value.RoleType).First(static deck => deck.IsRecommendDeck));
}
