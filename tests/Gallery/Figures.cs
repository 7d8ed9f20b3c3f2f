/*
 * Poses figures, enemies, icons and effects for pictures. The program finds the methods marked
 * with Show by reflection, calls them without arguments, and then plays time forward to the listed
 * moments. Each opens a world view before it places anything, and most turn a running index into a
 * grid: the remainder gives the column, the integer quotient the row. Add and AddSprite create the
 * objects, while ShowCompanions, ShowClose and ShowEnemies hold the grids that several shows
 * share. The names double as asset paths, so a changed name has to match the content folder.
 */
using static Gallery.Stage;

namespace Gallery;

/// <summary>All figures in all their movements, each picture a moment later than the one before.</summary>
internal static class Figures
{
    /// <summary>
    /// Keeps table order, which decides who appears in which picture. The Close shows and Evolved
    /// take names by position, so at least 20 are needed; with fewer, a range such as [16..20]
    /// throws. Reading Tables here doesn't run GameData.Load.
    /// </summary>
    private static readonly string[] Companions =
        [.. GameData.Tables.Master.CharacterMasterResponse.Where(static companion => companion.EvolutionCount == 0).Select(static companion => companion.CodeName)];

    private static readonly string[] Guides = ["Guide", "Smith", "Tailor", "Craftworker", "Alchemist"];
    /// <summary>
    /// The order counts: ShowEnemies gives the first four larger places in a square and the last
    /// two smaller, staggered ones.
    /// </summary>
    private static readonly string[] Enemies = ["LanternThief", "DazzledBat", "LanternToad", "RoofPangolin", "FestivalDragon", "StoneLion"];

    [Show("Figures/Wait", 0.1f, 1.3f, 2.5f, 3.3f)]
    private static void Wait() => ShowCompanions("wait");

    /// <summary>
    /// Four names fill the two columns and two rows that ShowClose lays out.
    /// </summary>
    [Show("Figures/Close1", 0.5f, 6.6f)]
    private static void Close1() => ShowClose(Companions[..4]);

    [Show("Figures/Close2", 0.5f, 6.6f)]
    private static void Close2() => ShowClose(Companions[4..8]);

    [Show("Figures/Close3", 0.5f, 6.6f)]
    private static void Close3() => ShowClose(Companions[8..12]);

    [Show("Figures/Close4", 0.5f, 6.6f)]
    private static void Close4() => ShowClose(Companions[12..16]);

    [Show("Figures/Close5", 0.5f, 6.6f)]
    private static void Close5() => ShowClose(Companions[16..20]);

    /// <summary>
    /// The open range takes whatever is left from the 21st name on, so names added to the table
    /// land here; with exactly 20 it is empty and nothing is placed.
    /// </summary>
    [Show("Figures/Close6", 0.5f, 6.6f)]
    private static void Close6() => ShowClose(Companions[20..]);

    /// <summary>Beside what they were.</summary>
    [Show("Figures/Evolved", 0.5f, 2.6f, 4)]
    private static void Evolved()
    {
        OpenWorld(5.68f);
        // Covers the first 16 companions, each of which needs a second asset whose name ends in
        // Evolved.
        for (var i = 0; i < 16; i++)
        {
            // For i = 5 the column and the row are both 1, so this one stands at (-1.15, 0.9) and
            // its evolved form 0.65 further right, at (-0.5, 0.9).
            Add($"Figures/{Companions[i]}", "wait", new((i % 4 * 1.6f) - 2.75f, 3.6f - (i / 4 * 2.7f)), 0.2f);
            Add($"Figures/{Companions[i]}Evolved", "wait", new((i % 4 * 1.6f) - 2.1f, 3.6f - (i / 4 * 2.7f)), 0.32f);
        }
    }

    /// <summary>The pictures in lists, at the size of a list and small.</summary>
    [Show("Figures/Icons", 1)]
    private static void Icons()
    {
        OpenWorld(5.68f);
        // The evolved names follow the plain ones, so both grids below run through them without a
        // gap.
        string[] names = [.. Companions, .. Companions[..16].Select(static name => $"{name}Evolved")];
        for (var i = 0; i < names.Length; i++)
        {
            // Each name is drawn twice from one index, six to a row here and twelve to a row
            // below. For i = 13 that gives (-1.56, 2.92) and (-2.25, -4.5). The tenth large row,
            // from i = 54, would lie at y = -4.36, among the small ones.
            AddSprite($"Figures/Icons/{names[i]}", new((i % 6 * 1.04f) - 2.6f, 5 - (i / 6 * 1.04f)), 0).Transform.LocalScale = new(0.78f);
            AddSprite($"Figures/Icons/{names[i]}", new((i % 12 * 0.5f) - 2.75f, -4 - (i / 12 * 0.5f)), 0).Transform.LocalScale = new(0.36f);
        }
    }

    [Show("Figures/Guide", 0.5f, 1.2f, 3.8f)]
    private static void Guide()
    {
        OpenWorld(3.8f);
        for (var i = 0; i < Guides.Length; i++)
        {
            // Five guides in two columns leave the last alone on the left: i = 4 gives (-1.1,
            // -3.8).
            Add($"Figures/{Guides[i]}", "wait", new((i % 2 * 2.2f) - 1.1f, 1.2f - (i / 2 * 2.5f)), 0.48f);
        }
    }

    [Show("Figures/Walk", 0.05f, 0.15f, 0.25f, 0.35f, 0.45f, 0.55f, 0.65f, 0.75f)]
    private static void Walk() => ShowCompanions("walk");

    [Show("Figures/Attack", 0.02f, 0.15f, 0.2f, 0.25f, 0.35f, 0.5f)]
    private static void Attack() => ShowCompanions("attack");

    [Show("Figures/Cast", 0.25f, 0.45f, 0.6f, 1)]
    private static void Cast() => ShowCompanions("cast");

    [Show("Figures/Hit", 0.02f, 0.08f, 0.2f, 0.4f)]
    private static void Hit() => ShowCompanions("hit");

    [Show("Figures/Guard", 0.1f, 1.2f)]
    private static void Guard() => ShowCompanions("guard");

    [Show("Figures/Win", 0.1f, 0.35f, 0.6f, 0.75f)]
    private static void Win() => ShowCompanions("win");

    [Show("Figures/Down", 0.15f, 0.35f, 0.5f, 0.9f)]
    private static void Down() => ShowCompanions("down");

    [Show("Figures/Appeal", 0.2f, 0.4f, 0.7f, 1, 1.6f)]
    private static void Appeal() => ShowCompanions("appeal");

    /// <summary>The heads of the small ones.</summary>
    [Show("Enemies/Kings", 0.3f, 0.9f)]
    private static void Kings()
    {
        OpenWorld(5.68f);
        string[] names = ["LanternThief", "LanternToad", "DazzledBat", "SkyLanternFish", "FogMonkey", "TeaBasket", "RailFirefly", "RoofCat"];
        for (var i = 0; i < names.Length; i++)
        {
            // King is appended to each name to form the path. The eighth, i = 7, stands at (1.4,
            // -5.1).
            Add($"Enemies/{names[i]}King", "wait", new((i % 2 * 3) - 1.6f, 3 - (i / 2 * 2.7f)), 0.75f);
        }
    }

    [Show("Enemies/Wait", 0.3f, 3.15f, 3.75f, 4.4f, 5.6f)]
    private static void EnemiesWait() => ShowEnemies("wait");

    [Show("Enemies/Attack", 0.15f, 0.25f, 0.4f, 0.6f)]
    private static void EnemiesAttack() => ShowEnemies("attack");

    [Show("Enemies/Hit", 0.06f, 0.15f, 0.35f)]
    private static void EnemiesHit() => ShowEnemies("hit");

    [Show("Enemies/Down", 0.25f, 0.5f, 0.75f, 1.6f)]
    private static void EnemiesDown() => ShowEnemies("down");

    [Show("Figures/Masked")]
    private static void Masked()
    {
        OpenWorld(3.6f);
        AddSprite("Ui/Panel", new(0, -0.4f), 0);
        var window = AddSprite("Ui/RoundButton", new(0, 0.2f), 1);
        window.Transform.LocalScale = new(4);
        // The sorting orders matter in this show: panel 0, window 1, figure 2, ribbon 3. The
        // window has to be drawn before the figure, because the figure's stencil test reads what
        // is in the buffer by then. The ribbon comes last and has no stencil test set here.
        window.SharedMaterial = new Material(Shader.Find("Mask/StencilMask")!);
        var figure = Add("Figures/Healer", "appeal", new(0, -2), 1);
        figure.Renderer.SortingOrder = 2;
        DrawWith(figure.Skeleton!, "Talmet/Solvane/Bones-Stencil-AlphaMask", material =>
        {
            // Together these two settings let a pixel of the figure through only where the stencil
            // buffer holds 1.
            material.SetInt("_Stencil", 1);
            material.SetInt("_StencilComp", (int)StencilComparison.Equal);
        });
        AddSprite("Ui/Ribbon", new(0, -1.6f), 3);
    }

    [Show("Figures/States", 0.1f, 0.5f, 1.1f, 1.8f, 2.6f)]
    private static void States()
    {
        OpenWorld(2.8f);
        // Uses an Animator with a controller instead of Add, so that the movements come from the
        // controller's states and not from a fixed animation name.
        var figure = new SceneObject("figure").AddComponent<SkeletonAnimator>();
        figure.Renderer.SkeletonData = Resources.Load<SkeletonData>("Figures/Warrior");
        figure.Transform.Position = new(0, -2, 0);
        var animator = figure.SceneObject.AddComponent<Animator>();
        animator.Controller = Resources.Load<AnimatorController>("Animations/Avatar");
        animator.SetBool("wait_skill", true);
        // The routine sets bad_state at 0.8 s, clears it and plays attack at 1.4 s, and plays win
        // at 2.3 s. The pictures at 0.1 and 0.5 s therefore show the wait for a skill, 1.1 s the
        // bad state, 1.8 s the attack and 2.6 s the win. When a wait changes, the moments in the
        // attribute have to follow.
        Routine.Start(Play(animator), animator);

        static System.Collections.IEnumerator Play(Animator animator)
        {
            yield return Engine.Wait.Seconds(0.8f);
            animator.SetBool("bad_state", true);
            yield return Engine.Wait.Seconds(0.6f);
            animator.SetBool("bad_state", false);
            animator.Play("attack");
            yield return Engine.Wait.Seconds(0.9f);
            animator.Play("win");
        }
    }

    [Show("Effects/All", 0.05f, 0.12f, 0.25f, 0.5f, 0.9f)]
    private static void Effects()
    {
        OpenWorld(4.2f).BackgroundColor = Color.Parse("#4A45A0");
        string[] names = ["Hit", "Slash", "Heal", "MagicCircle", "Appeals/Stars", "Smoke", "LevelUp"];
        for (var i = 0; i < names.Length; i++)
        {
            // Moves a copy and not the loaded object itself. Seven effects in two columns put the
            // last, i = 6, at (-1.2, -3.3). A missing path throws here.
            Resources.Load<SceneObject>($"Effects/{names[i]}")!.Copy().Transform.Position = new((i % 2 * 2.4f) - 1.2f, 3 - (i / 2 * 2.1f), 0);
        }
    }

    /// <summary>As large as they are on the home screen.</summary>
    private static void ShowClose(string[] names)
    {
        OpenWorld(5);
        for (var i = 0; i < names.Length; i++)
        {
            // The fourth name, i = 3, stands at (1.55, -4.6). Callers pass at most four names,
            // apart from the open range of Close6.
            Add($"Figures/{names[i]}", "wait", new((i % 2 * 2.9f) - 1.35f, 0.3f - (i / 2 * 4.9f)), 0.95f);
        }
    }

    private static void ShowCompanions(string movement)
    {
        OpenWorld(5.68f);
        // Rounds up, so that there are never more than six rows: 24 names give 4 columns, 25 give
        // 5. No names give 0 columns, but then the loop doesn't run and nothing is divided by it.
        var columns = (Companions.Length + 5) / 6;
        for (var i = 0; i < Companions.Length; i++)
        {
            // Columns are centred on x = 0 and share a width of 6.4, and the scale shrinks with
            // their number. With 4 columns they are 1.6 apart, from -2.4 to 2.4, at a scale of
            // 0.29; the sixth row lies at y = -5.4.
            Add($"Figures/{Companions[i]}", movement, new(((i % columns) - ((columns - 1) / 2f)) * 6.4f / columns, 3.85f - (i / columns * 1.85f)), 1.16f / columns);
        }
    }

    private static void ShowEnemies(string movement)
    {
        OpenWorld(5.68f);
        for (var i = 0; i < Enemies.Length; i++)
        {
            // The first four form a square, with i = 3 at (1.4, 1). The last two step down to the
            // right: i = 4 at (-1.6, -2.6) and i = 5 at (1.3, -5).
            var place = i < 4 ? new Vector2((i % 2 * 3) - 1.6f, 3.6f - (i / 2 * 2.6f)) : new((i % 2 * 2.9f) - 1.6f, -2.6f - (i % 2 * 2.4f));
            Add($"Enemies/{Enemies[i]}", movement, place, i < 4 ? 0.6f : 0.5f);
        }
    }

    /// <summary>
    /// Callers pass a path to skeleton data and the name of an animation in it; if either can't be
    /// found, this throws.
    /// </summary>
    private static SkeletonAnimation Add(string kind, string movement, Vector2 place, float scale)
    {
        var figure = new SceneObject(kind).AddComponent<SkeletonAnimation>();
        figure.Renderer.SkeletonData = Resources.Load<SkeletonData>(kind);
        // The data has to be assigned before this line, which reads the skeleton. Whether the
        // movement repeats comes from the animation itself, so callers needn't know it.
        figure.IsLooping = figure.Skeleton!.Data.FindAnimation(movement)!.IsLooping;
        figure.AnimationName = movement;
        figure.Transform.Position = new(place, 0);
        figure.Transform.LocalScale = new(scale);
        return figure;
    }

    /// <summary>
    /// Leaves the scale alone; callers that want another size set it on the returned renderer.
    /// </summary>
    private static SpriteRenderer AddSprite(string path, Vector2 place, int order)
    {
        var sprite = new SceneObject(path).AddComponent<SpriteRenderer>();
        sprite.Sprite = Resources.Load<Sprite>(path);
        sprite.SortingOrder = order;
        sprite.Transform.Position = new(place, 0);
        return sprite;
    }

    /// <summary>Gives one figure a material of its own, as fights do to grey, mask or light it.</summary>
    private static void DrawWith(Skeleton figure, string shader, Action<Material> set)
    {
        // Made from the first attachment's material, so it keeps those settings under the new
        // shader. The callback runs once, and the attachments that follow share the result. With
        // an empty default skin neither happens.
        Material? own = null;
        foreach (var (slot, name, attachment) in figure.Data.DefaultSkin.Entries)
        {
            // Entries of the default skin have to be picture attachments, or the cast throws.
            var copy = ((PictureAttachment)attachment).Copy();
            if (own is null)
            {
                own = new(copy.Region.Page.Material!) { Shader = Shader.Find(shader)! };
                set(own);
            }

            copy.Region.Page.Material = own;
            // Kept under the same slot and name as in the default skin, so that the replacement is
            // found in the place of the first.
            figure.Skin.Add(slot, name, copy);
        }

        // Comes after the loop, when the skin holds all the replacements.
        figure.SetSkin(figure.Skin);
    }
}
