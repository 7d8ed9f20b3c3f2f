/*
 * Sends growth requests and brings the user's characters and materials into line with the replies.
 * Growth of one character's experience or skill goes through Grow, which takes the reply over at
 * once. A growth of many only stores it in ExecuteResult, so that the views can play from the old
 * values to the new, and UpdateContextByGrowBulkExecuteResultResponse must be called afterwards to
 * take it over. Refusals first update what they bring along and then end in ShowRefusal.
 */
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Logics.Character;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>
/// Tells what growth would bring, and asks the server for it. When the server refuses, the player hears why and is led to the
/// menu, and the call's stream ends without a value.
/// </summary>
public sealed class CharacterGrowManager
{
    /// <summary>
    /// Holds one factor for each step of the animation. This list and the next end with 1, since
    /// the icon keeps the last factor.
    /// </summary>
    private static readonly float[] tapScales = [0.95f, 0.9f, 0.96f, 1.02f, 1.08f, 1];
    private static readonly float[] longTapScales = [1.05f, 1.1f, 1.05f, 1];

    private readonly SolvaneClient client = new();

    /// <summary>The answer to a growth of many, until its show has ended.</summary>
    public GrowBulkExecuteResultResponse? ExecuteResult { get; private set; }

    public CharacterGrowLogics GrowLogics => ApplicationContext.Current.CharacterGrowLogics;

    private static UserModel User => ApplicationContext.Current.User;

    public static IObservable<Unit> IconTapAnimation(SceneObject icon) => Scale(icon, tapScales);

    public static IObservable<Unit> IconLongTapAnimation(SceneObject icon) => Scale(icon, longTapScales);

    /// <summary>
    /// Writes 11 pieces of material 7 as "7,11". Entries of 0 pieces aren't dropped here, so a
    /// caller that doesn't want them sent has to filter them first.
    /// </summary>
    public static string[] ToMaterialStrings(IEnumerable<(int MaterialId, int Num)> materials) =>
        [.. materials.Select(static material => $"{material.MaterialId},{material.Num}")];

    /// <summary>
    /// Adds the experience to a clone, so that a forecast leaves the given character as it is.
    /// </summary>
    public Character GetAfterStatus(long exp, Character character)
    {
        var after = character.Clone();
        after.AddExp(exp);
        return after;
    }

    public Character GetStatusByLevel(Character character, int level)
    {
        var after = character.Clone();
        after.UpdateLevel(level);
        return after;
    }

    /// <summary>
    /// Both amounts are totals: if nextLevel needs 5000 and 3200 are there, 1800 are missing. The
    /// result is negative once currentExp is beyond that level, so a caller that adds up several
    /// characters must keep those out.
    /// </summary>
    public long GetNextExp(CharacterRank rank, long currentExp, int nextLevel) => GrowLogics.GetNeedExpByLevel(rank, nextLevel) - currentExp;

    public float GetExpRate(CharacterRank rank, long currentExp, int maxLevel) => GrowLogics.GetExpRate(rank, currentExp, maxLevel);

    /// <summary>Gives the number of kinds that were used.</summary>
    public IObservable<(int Count, bool Result)> UseGrowMaterialExecute(int characterId, (int MaterialId, int Num)[] materials) =>
        Grow(client.Character.UseGrowMaterialAsync(characterId, ToMaterialStrings(materials)), materials.Count(static material => material.Num > 0));

    /// <summary>Gives the number of pieces that were used, and whether the skill has grown.</summary>
    public IObservable<(int Count, bool Result)> UseSkillGrowMaterialExecute(int characterId, (int MaterialId, int Num)[] materials) => Grow(
        client.Character.UseSkillGrowMaterialAsync(characterId, ToMaterialStrings(materials.Where(static material => material.Num > 0))),
        materials.Sum(static material => material.Num));

    /// <summary>
    /// The user's data stays untouched here, because the gauges still need the old experience. A
    /// refused call doesn't reach Do and leaves ExecuteResult as it was.
    /// </summary>
    public IObservable<Unit> UseGrowMaterialBulkExecute(int[] groupIds, string[] materialStrings) =>
        HandleRefusal(client.Character.UseGrowMaterialBulkAsync(groupIds, materialStrings)).Do(reply => ExecuteResult = reply).ToUnit();

    public void UpdateContextByGrowBulkExecuteResultResponse()
    {
        if (ExecuteResult is { } reply)
        {
            // Cleared so that a second call does nothing and can't put an old reply over newer
            // data.
            ExecuteResult = null;
            User.CharacterList.ReplaceAllByResponse(reply.Characters);
            User.GrowMaterialList.ReplaceAllByResponse(reply.Materials);
        }
    }

    /// <summary>
    /// Has its own handling of refusals, because they come as another type and bring accessory
    /// materials instead of growth materials.
    /// </summary>
    public IObservable<Unit> UseEvolutionMaterialExecute(int characterId) => client.Character.UseEvolutionMaterialAsync(characterId)
        .HandleErrorResponse(static (CharacterEvolutionErrorMessageResponse refusal) =>
        {
            if (refusal.Materials is { } materials)
            {
                User.AccessoryMaterialList.ReplaceAllByResponse(materials);
            }

            ShowRefusal(refusal.Title, refusal.Message, refusal.Characters);
        })
        .Do(static reply =>
        {
            User.CharacterList.UpdateByResponse(reply.Character);
            // The reply tells what was used, not what is left, so the stock is reduced instead of
            // replaced.
            User.AccessoryMaterialList.Reduce(reply.UseAccessoryMaterials.Select(static used => (used.MaterialId, used.UseNum)));
        })
        .ToUnit();

    /// <summary>
    /// The count comes from the request and is handed out only if the call succeeds. For 3, 0 and 5
    /// pieces of three kinds, UseGrowMaterialExecute passes 2 kinds and UseSkillGrowMaterialExecute
    /// 8 pieces. Result is the server's word.
    /// </summary>
    private static IObservable<(int Count, bool Result)> Grow(IObservable<GrowExecuteResultResponse> call, int count) => HandleRefusal(call).Select(reply =>
    {
        User.CharacterList.UpdateByResponse(reply.Character);
        User.GrowMaterialList.ReplaceAllByResponse(reply.Materials);
        return (count, reply.Result);
    });

    private static IObservable<T> HandleRefusal<T>(IObservable<T> call) => call.HandleErrorResponse(static (CharacterGrowErrorMessageResponse refusal) =>
    {
        // Null means that the refusal brings no stock, and the known one is kept.
        if (refusal.Materials is { } materials)
        {
            User.GrowMaterialList.ReplaceAllByResponse(materials);
        }

        ShowRefusal(refusal.Title, refusal.Message, refusal.Characters);
    });

    private static void ShowRefusal(string title, string message, CharacterResponse[]? characters)
    {
        User.CharacterList.UpdateByResponses(characters ?? []);
        // Has a subscription of its own, since the refused call's stream carries no value that
        // could drive it. The menu is opened only after the message has given its value.
        NavigationService.Current.OverlapMessagePopUpAsync(title, message, null, ignoreIfRepeatedly: false)
            .SelectMany(static _ => NavigationService.Current.ForceNavigateAsync(new EquipGrowMenuSceneArgs()))
            .Subscribe();
    }

    /// <summary>
    /// Select's index picks the factor, one for each step, so a tap takes 6 steps and a long tap 4.
    /// TakeLast holds everything back but the final value, so the caller hears once, when the
    /// animation is over.
    /// </summary>
    private static IObservable<Unit> Scale(SceneObject icon, float[] scales) => Observable.EveryStep()
        .Take(scales.Length)
        .Select((_, frame) => icon.Transform.LocalScale = new(scales[frame], scales[frame], 1))
        .TakeLast(1)
        .ToUnit();
}
