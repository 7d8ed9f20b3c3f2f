/*
 * Keeps a pooled piece of map UI over one symbol at a fixed distance from the camera. Initialize
 * supplies the logic and camera once per copy; Attach then binds a symbol, lets the subclass fill
 * in its look through Show, and places the piece. From then on OnLateUpdate moves it along, until
 * Detach drops the symbol when the pool takes the piece back.
 */
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Effect;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapUI;

/// <summary>Hangs on a symbol, always at the same depth before the camera, so that it keeps its size.</summary>
public abstract class SymbolAttachment : TalmetBehaviour
{
    [Stored]
    private float offsetY = 0;

    [Stored]
    private float zOrder = 10;

    private Camera mapCamera = null!;
    private AreaMapLogic logic = null!;
    private SymbolObject? symbolObject;

    public void Initialize(AreaMapLogic logic, Camera mapCamera)
    {
        (this.logic, this.mapCamera) = (logic, mapCamera);
        QuorinUtility.SetLayer((int)Layer.Field, SceneObject, setChildLayer: true);
    }

    /// <summary>
    /// Needs a symbol with a GroupId, since its absence throws here. The piece may come inactive
    /// from the pool, so it is switched on before Show fills it.
    /// </summary>
    public void Attach(SymbolObject symbol)
    {
        symbolObject = symbol;
        SceneObject.SetActive(true);
        Show(symbol, logic.GetSymbolState(symbol.GroupId!.Value));
        Follow();
    }

    public void Detach() => symbolObject = null;

    protected abstract void Show(SymbolObject symbol, QuestState state);

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (symbolObject is not null)
        {
            // Swaps the depth on screen for zOrder and keeps x and y: symbols 25 and 40 deep both
            // get a piece 10 deep, over their own spot. offsetY is added before the projection, so
            // it counts in world units, not pixels.
            Transform.Position = mapCamera.ScreenToWorldPoint(mapCamera.WorldToScreenPoint(symbolObject.Transform.Position + new Vector3(0, offsetY, 0)) with { Z = zOrder });
        }
    }
}

/// <summary>The number of a public symbol, beside the name of its place.</summary>
public sealed class SymbolNumber : SymbolAttachment
{
    [Stored]
    public Text NumberText { get; set; } = null!;

    [Stored]
    public Text NameText { get; set; } = null!;

    protected override void Show(SymbolObject symbol, QuestState state) =>
        (NumberText.text, NameText.text) = ($"{symbol.SymbolNo}", QuestGroupMasterCache.ByQuestGroupId[symbol.GroupId!.Value].Name);
}

/// <summary>Says that a symbol's quests are cleared, or all their missions too.</summary>
public sealed class SymbolStatus : SymbolAttachment
{
    [Stored]
    public SpriteRenderer StatusImage { get; set; } = null!;

    [Stored]
    public Sprite ClearSprite { get; set; } = null!;

    [Stored]
    public Sprite CompleteSprite { get; set; } = null!;

    /// <summary>
    /// Any other state sets null, which also wipes the sprite that a reused piece still carries
    /// from its former symbol.
    /// </summary>
    protected override void Show(SymbolObject symbol, QuestState state) => StatusImage.Sprite = state switch
    {
        QuestState.Clear => ClearSprite,
        QuestState.Complete => CompleteSprite,
        _ => null,
    };
}

/// <summary>Points at a secret symbol.</summary>
public sealed class SecretSymbolArrow : SymbolAttachment
{
    /// <summary>
    /// Assigned, not added, on every Show, so reuse doesn't pile it up.
    /// </summary>
    private const int Order = 1950;

    public enum State
    {
        None = -1,
        Appear = 1,
        Unlocked = 2,
        Normal = 3,
    }

    [Stored]
    public EffectController SecretArrow { get; set; } = null!;

    protected override void Show(SymbolObject symbol, QuestState state)
    {
        SecretArrow.SortingOrderOffset = Order;
        SecretArrow.Play();
        // New gives 2, any other state 3. Restart sets -1 first, so a reused arrow begins its
        // state again.
        SecretArrow.Restart((int)(state == QuestState.New ? State.Unlocked : State.Normal));
    }
}
