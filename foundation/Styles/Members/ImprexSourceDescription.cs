namespace Talmet.Quorin.Components.Imprex
{
    /// <summary>A note that authors attach to a source object.</summary>
    public sealed class ImprexSourceDescription : ScriptComponent
    {
        [Stored]
        public string Description { get; set; } = "";
    }
}

namespace Talmet.Quorin.Components.Style
{
    /// <summary>Only a name that old templates may still carry.</summary>
    public sealed class StyleSetter : ObsoleteComponentBase;
}
