namespace Velmora.Ui;

public sealed partial class UISystem
{
    /// <summary>A window that can be opened by its name.</summary>
    /// <param name="activeScenes_">
    /// The scenes in which it may stay open; none = all. "Stage_*" means every scene with "Stage_" in its name.
    /// </param>
    public sealed class UIDef(string name_, string templatePath_, UIDef.EType type_, params string[] activeScenes_)
    {
        /// <summary>The kinds of window. Each has a layer of its own, the later ones above.</summary>
        public enum EType { Scene, Popup, MessageBox, Tooltip }

        public readonly string name = name_;
        public readonly string templatePath = templatePath_;
        public readonly EType type = type_;
        public readonly IReadOnlyList<string> activeScenes = activeScenes_;

        SceneObject? templateCache;

        /// <summary>The window's template. It is loaded ahead or at the first opening, and kept for the run.</summary>
        internal SceneObject? Template =>
            templateCache ??= ResourceManager.LoadOrCache<SceneObject>(templatePath, true);

        public bool IsActiveScene(string nextScene) =>
            activeScenes.Count == 0 || activeScenes.Any(pattern => Matches(pattern, nextScene));

        static bool Matches(string pattern, string scene)
        {
            if (!pattern.EndsWith('*')) return scene == pattern;
            return scene.Contains(pattern[..^1], StringComparison.Ordinal);
        }
    }
}
