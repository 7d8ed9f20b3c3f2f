using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// Where words begin in languages that don't part them, as the library knows it from which the runtime has all its knowledge of languages.
/// Where that can't be found, every character is a word.
/// </summary>
internal static unsafe class Words
{
    private const int ByWord = 1;
    private const int End = -1;
    private const int NewestVersion = 120;
    private const int OldestVersion = 50;

    private static readonly nint iterator;
    private static readonly delegate* unmanaged[Cdecl]<nint, char*, int, int*, void> setText;
    private static readonly delegate* unmanaged[Cdecl]<nint, int> next;

    static Words()
    {
        if (!TryLoad(out var library, out var suffix) || !NativeLibrary.TryGetExport(library, "ubrk_open" + suffix, out var open))
        {
            return;
        }

        setText = (delegate* unmanaged[Cdecl]<nint, char*, int, int*, void>)NativeLibrary.GetExport(library, "ubrk_setText" + suffix);
        next = (delegate* unmanaged[Cdecl]<nint, int>)NativeLibrary.GetExport(library, "ubrk_next" + suffix);
        var error = 0;
        fixed (byte* locale = "zh_TW"u8)
        {
            iterator = ((delegate* unmanaged[Cdecl]<int, byte*, char*, int, int*, nint>)open)(ByWord, locale, null, 0, &error);
        }
    }

    /// <summary>Marks where words begin. For the game's thread only.</summary>
    public static void Mark(ReadOnlySpan<char> text, Span<bool> begins)
    {
        if (iterator == 0)
        {
            begins.Fill(true);
            return;
        }

        begins.Clear();
        fixed (char* start = text)
        {
            var error = 0;
            setText(iterator, start, text.Length, &error);
            for (var place = next(iterator); place != End && place < begins.Length; place = next(iterator))
            {
                begins[place] = true;
            }
        }
    }

    /// <summary>Only on Linux do its name and those of its functions carry a version.</summary>
    private static bool TryLoad(out nint library, out string suffix)
    {
        suffix = "";
        if (!OperatingSystem.IsLinux())
        {
            return NativeLibrary.TryLoad(OperatingSystem.IsWindows() ? "icu.dll" : "libicucore.dylib", out library);
        }

        library = 0;
        for (var version = NewestVersion; library == 0 && version >= OldestVersion; version--)
        {
            suffix = $"_{version}";
            NativeLibrary.TryLoad($"libicuuc.so.{version}", out library);
        }

        return library != 0;
    }
}
