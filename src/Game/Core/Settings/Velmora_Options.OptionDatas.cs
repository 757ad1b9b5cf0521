namespace Velmora.Core;

public static partial class Velmora_Options
{
    /// <summary>
    /// The stored settings. Screens read and write them by name, and call <see cref="Save"/> when done.
    /// </summary>
    public sealed class OptionDatas
    {
        /// <summary>The player hears sound: effects as well as music.</summary>
        public bool music = true;

        /// <summary>The player allows personalised ads.</summary>
        public bool persoanlAds;

        /// <summary>How long a swipe must be to count as a dash, from 1 to 10.</summary>
        public float dashPixels = 3;

        /// <summary>Damage numbers are shown.</summary>
        public bool damageText = true;

        /// <summary>How far the aim of a skill moves with the finger; 10 = as far as the finger.</summary>
        public float dragSense = 10;

        /// <summary>Graphics quality in battle: 1 runs anywhere, higher looks better.</summary>
        public float quality = 1;

        /// <summary>The number of the arrangement of skill buttons that the player has chosen.</summary>
        public int activeSkill;

        /// <summary>The small lights of the stages are off, which is faster.</summary>
        public bool lightingOptimization = true;

        /// <summary>The string tables' language code; empty until one is chosen.</summary>
        public string languageCode = "";

        /// <summary>The screen size before any setting changed it; 0 until it is first read.</summary>
        public static int SCREEN_WIDTH => firstScreen.Value.Width;
        public static int SCREEN_HEIGHT => firstScreen.Value.Height;
        public static float DPI => firstScreen.Value.Dpi;
        static readonly PerRun<(int Width, int Height, float Dpi)> firstScreen = new();

        static ArgumentException NotFound(string name) => new("Option not found : " + name);

        public bool GetBoolOption(string name) => name switch
        {
            nameof(music) => music,
            nameof(persoanlAds) => persoanlAds,
            nameof(damageText) => damageText,
            nameof(lightingOptimization) => lightingOptimization,
            _ => throw NotFound(name),
        };

        public float GetFloatOption(string name) => name switch
        {
            nameof(dashPixels) => dashPixels,
            nameof(dragSense) => dragSense,
            nameof(quality) => quality,
            _ => throw NotFound(name),
        };

        public int GetIntOption(string name) => name == nameof(activeSkill) ? activeSkill : throw NotFound(name);

        public string GetStringOption(string name) =>
            name == nameof(languageCode) ? languageCode : throw NotFound(name);

        public void SetBoolOption(string name, bool value)
        {
            switch (name)
            {
                case nameof(music): music = value; break;
                case nameof(damageText): damageText = value; break;
                case nameof(lightingOptimization): lightingOptimization = value; break;
                case nameof(persoanlAds):
                    persoanlAds = value;
                    Preferences.Set("EUAgreement", value ? 1 : 0);
                    return;
            }
            ApplyOption(false);
        }

        public void SetFloatOption(string name, float value)
        {
            switch (name)
            {
                case nameof(dashPixels): dashPixels = value; break;
                case nameof(dragSense): dragSense = value; break;
                case nameof(quality): quality = value; break;
            }
            ApplyOption(false);
        }

        public void SetIntOption(string name, int value)
        {
            if (name == nameof(activeSkill)) activeSkill = value;
            else ApplyOption(false);
        }

        public void SetStringOption(string name, string value)
        {
            if (name == nameof(languageCode) && value != languageCode)
            {
                var before = languageCode;
                languageCode = value;
                languageChosen.Value?.Invoke(before, value);
            }
            ApplyOption(false);
        }

        /// <param name="init">
        /// The program is starting: applies the graphics settings, and leaves the language alone.
        /// </param>
        public void ApplyOption(bool init)
        {
            AudioSystem.Instance?.SetMute("Master", !music);
            if (init) ApplyOnSettingClose(2);
            else StringManager.ChangeLaguage(languageCode);
        }

        /// <param name="forceGraphicQuality">The quality that replaces the player's own; −1 = his own counts.</param>
        public void ApplyOnSettingClose(int forceGraphicQuality)
        {
            if (SCREEN_WIDTH == 0) firstScreen.Value = (Screen.Width, Screen.Height, Screen.Dpi);
            int chosen = forceGraphicQuality == -1 ? (int)quality : forceGraphicQuality;
            Quality.Level = chosen - 1;
            Screen.SetWidth(chosen == 1 ? 720 : 1080);
        }

        /// <summary>Chooses the language if the player has not: that of the system, or English.</summary>
        public void InitLanguage()
        {
            if (languageCode != "") return;
            var code = LanguageHelper.Get2LetterISOCodeFromSystemLanguage();
            languageCode = IsOffered(code) ? code : "EN";
        }

        /// <summary>Repairs values out of range and unknown languages, as in a file edited by hand.</summary>
        internal void Mend()
        {
            // These are the ranges that the options window offers.
            quality = Math.Clamp(quality, 1, 3);
            dashPixels = Math.Clamp(dashPixels, 1, 10);
            dragSense = Math.Clamp(dragSense, 2, 20);
            activeSkill = Math.Clamp(activeSkill, 0, 1);
            if (!IsOffered(languageCode)) languageCode = "";
            InitLanguage();
        }

        static bool IsOffered(string code) =>
            LocalizeSettings.Instance.data.languageNames.Exists(l => l.isoName == code);
    }
}
