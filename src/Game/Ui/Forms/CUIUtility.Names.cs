/*
 * Holds the fixed values that the rest of CUIUtility and the screens share: layers, folders,
 * picture paths, shader property names, a text pattern and colours. Nothing runs here but the
 * field initializers, which C# executes once and in the order written, so a value built from
 * another must stand below it. A few values steer code directly: CUIParticleScript moves effects
 * between the first two layers, SetImageSprite relies on the shader name and the property list,
 * and SetImageGrey on the grey tint. Readonly fixes only the reference, so a change inside the
 * list or an array is seen by all who read it.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Hushery.Engine;

namespace UGUI;

// Names that scripts of the screens read.
public static partial class CUIUtility
{
    /// <summary>
    /// CUIParticleScript.Show moves an endless effect here instead of switching it off. The
    /// interface's camera draws the Ui layer alone, so the effect goes unseen while its object
    /// stays active and runs on.
    /// </summary>
    public const int c_hideLayer = Layers.Hidden;
    /// <summary>
    /// A layer's number, not a mask: CUIManager.CreateCamera has to shift 1 by Layers.Ui to get the
    /// camera's culling mask. Show(true) puts effects back on this layer whatever layer they had
    /// before.
    /// </summary>
    public const int c_uiLayer = Layers.Ui;
    public const int c_defaultLayer = Layers.Default;
    public const int c_UIBottomBg = Layers.FormScenes;
    /// <summary>
    /// A landscape size, 960 by 640 or 3:2. It is not tied to CUIManager.s_resolution, which is 750
    /// by 1334, so changing one leaves the other as it was.
    /// </summary>
    public const int c_formBaseWidth = 960;
    public const int c_formBaseHeight = 640;
    public const float c_floatEqualPrecision = 0.001f;

    /// <summary>
    /// Folders end in a slash, so a name is appended as it is. Keep the letter case of form
    /// folders: CUIManager.GetForm compares whole paths exactly, and a path in other case doesn't
    /// find the form that is open. As constants, these are copied into the calling code when it is
    /// compiled, so other assemblies must be rebuilt after a change.
    /// </summary>
    public const string s_Form_Battle_Dir = "UGUI/Form/Battle/";
    public const string s_Form_System_Dir = "UGUI/Form/System/";
    public const string s_Form_Common_Dir = "UGUI/Form/Common/";
    public const string s_Form_Part_Dir = "UGUI/Form/Part/";
    public const string s_Sprite_Battle_Dir = "UGUI/Sprite/Battle/";
    public const string s_Sprite_System_Dir = "UGUI/Sprite/System/";
    public const string s_Sprite_Common_Dir = "UGUI/Sprite/Common/";
    public const string s_Sprite_Dynamic_Dir = "UGUI/Sprite/Dynamic/";
    public const string s_Sprite_Dynamic_Quality_Dir = "UGUI/Sprite/Dynamic/Quality/";

    /// <summary>
    /// From here on the paths are readonly fields, read at run time rather than copied into
    /// callers. They can't be used where C# demands a constant, such as case labels, attribute
    /// arguments or default parameter values.
    /// </summary>
    public static readonly string s_Form_Activity_Dir = "UGUI/Form/Activity/";
    public static readonly string s_Form_Lobby_Dir = "UGUI/Form/Lobby/";
    public static readonly string s_Sprite_Activity_Dir = "UGUI/Sprite/Activity/";
    public static readonly string s_Sprite_HeroInfo_Dir = "UGUI/Sprite/HeroInfo/";
    public static readonly string s_Sprite_Invite_Tag_Dir = "UGUI/Sprite/Invite/Tag/";
    public static readonly string s_Animation3D_Dir = "UGUI/Animation/3D/";
    public static readonly string s_Particle_Dir = "UGUI/Particle/";
    public static readonly string s_Sprite_Dynamic_Icon_Dir = "UGUI/Sprite/Dynamic/Icon/";
    public static readonly string s_Sprite_Dynamic_BustHero_Dir = "UGUI/Sprite/Dynamic/BustHero/";
    public static readonly string s_Sprite_Dynamic_BustCircle_Dir = "UGUI/Sprite/Dynamic/BustCircle/";
    public static readonly string s_Sprite_Dynamic_BustCircleSmall_Dir = "UGUI/Sprite/Dynamic/BustCircleSmall/";
    public static readonly string s_Sprite_Dynamic_BustHeroLarge_Dir = "UGUI/Sprite/Dynamic/BustHeroLarge/";
    public static readonly string s_Sprite_Dynamic_ActivityPve_Dir = "UGUI/Sprite/Dynamic/ActivityPve/";
    public static readonly string s_Sprite_Dynamic_FucUnlock_Dir = "UGUI/Sprite/Dynamic/FucUnlock/";
    public static readonly string s_Sprite_Dynamic_Dialog_Dir = "UGUI/Sprite/Dynamic/Dialog/";
    /// <summary>
    /// Gives "UGUI/Sprite/Dynamic/Dialog/Heads/". It must stay below s_Sprite_Dynamic_Dialog_Dir:
    /// placed above, it would read that field while still null, and the result would be just
    /// "Heads/", without any error.
    /// </summary>
    public static readonly string s_Sprite_Dynamic_Dialog_Dir_Head = s_Sprite_Dynamic_Dialog_Dir + "Heads/";
    public static readonly string s_Sprite_Dynamic_Dialog_Dir_Portrait = s_Sprite_Dynamic_Dialog_Dir + "Portraits/";
    public static readonly string s_Sprite_Dynamic_Map_Dir = "UGUI/Sprite/Dynamic/Map/";
    public static readonly string s_Sprite_Dynamic_Talent_Dir = "UGUI/Sprite/Dynamic/Talent/";
    public static readonly string s_Sprite_Dynamic_Adventure_Dir = "UGUI/Sprite/Dynamic/Adventure/";
    public static readonly string s_Sprite_Dynamic_Task_Dir = "UGUI/Sprite/Dynamic/Task/";
    public static readonly string s_Sprite_Dynamic_Skill_Dir = "UGUI/Sprite/Dynamic/Skill/";
    public static readonly string s_Sprite_Dynamic_PvPTitle_Dir = "UGUI/Sprite/Dynamic/PvPTitle/";
    public static readonly string s_Sprite_Dynamic_GuildHead_Dir = "UGUI/Sprite/Dynamic/GuildHead/";
    public static readonly string s_Sprite_Dynamic_Guild_Dir = "UGUI/Sprite/Dynamic/Guild/";
    public static readonly string s_Sprite_Dynamic_Profession_Dir = "UGUI/Sprite/Dynamic/Profession/";
    public static readonly string s_Sprite_Dynamic_Pvp_Settle_Dir = "UGUI/Sprite/Dynamic/Pvp/Settle/";
    public static readonly string s_Sprite_Dynamic_Pvp_Happy_Dir = "UGUI/Sprite/Dynamic/Pvp/Happy/";
    public static readonly string s_Sprite_Dynamic_Pvp_Settle_Large_Dir = "UGUI/Sprite/Dynamic/Pvp/Settle/Large/";
    public static readonly string s_Sprite_Dynamic_Purchase_Dir = "UGUI/Sprite/Dynamic/Purchase/";
    public static readonly string s_Sprite_Dynamic_BustPlayer_Dir = "UGUI/Sprite/Dynamic/BustPlayer/";
    public static readonly string s_Sprite_Dynamic_AddedSkill_Dir = "UGUI/Sprite/Dynamic/AddedSkill/";
    public static readonly string s_Sprite_Dynamic_Proficiency_Dir = "UGUI/Sprite/Dynamic/Proficiency/";
    public static readonly string s_Sprite_Dynamic_PvpEntry_Dir = "UGUI/Sprite/Dynamic/PvpEntry/";
    public static readonly string s_Sprite_Dynamic_SkinQuality_Dir = "UGUI/Sprite/Dynamic/SkinQuality/";
    public static readonly string s_Sprite_Dynamic_ExperienceCard_Dir = "UGUI/Sprite/Dynamic/ExperienceCard/";
    public static readonly string s_Sprite_Dynamic_PvpAchievementShare_Dir = "UGUI/Sprite/Dynamic/PvpAchievementShare/";
    public static readonly string s_Sprite_Dynamic_UnionBattleBaner_Dir = "UGUI/Sprite/Dynamic/UnionBattleBaner/";
    public static readonly string s_Sprite_Dynamic_Nobe_Dir = "UGUI/Sprite/Dynamic/Nobe/";
    public static readonly string s_Sprite_Dynamic_Newbie_Dir = "UGUI/Sprite/Dynamic/Newbie/";
    public static readonly string s_Sprite_Dynamic_NewbieBannerGuide_Dir = "UGUI/Sprite/Dynamic/NewbieBannerGuide/";
    public static readonly string s_Sprite_Dynamic_SkinFeature_Dir = "UGUI/Sprite/Dynamic/SkinFeature/";
    public static readonly string s_Sprite_Dynamic_Signal_Dir = "UGUI/Sprite/Dynamic/Signal/";
    public static readonly string s_Sprite_Dynamic_Mall_Dir = "UGUI/Sprite/Dynamic/Mall/";
    public static readonly string s_Sprite_Dynamic_LBS_Dir = "UGUI/Sprite/Dynamic/LBS/";
    public static readonly string s_Sprite_Dynamic_KillSkinView_Dir = "UGUI/Sprite/Dynamic/KillSkinView/";
    public static readonly string s_Sprite_Dynamic_KillSkin_Dir = "UGUI/Sprite/Dynamic/KillSkin/";
    public static readonly string s_Sprite_Dynamic_CustomCompetition_Dir = "UGUI/Sprite/Dynamic/CustomCompetition/";
    public static readonly string s_Sprite_Dynamic_GiftSkinView_Dir = "UGUI/Sprite/Dynamic/GiftSkinView/";
    public static readonly string s_Sprite_Dynamic_Ladder_Dir = "UGUI/Sprite/Dynamic/Ladder/";
    public static readonly string s_Sprite_Dynamic_BranchRoad_Dir = "UGUI/Sprite/Dynamic/BranchRoad/";
    public static readonly string s_Sprite_Dynamic_HeroHeadFrame_Dir = "UGUI/Sprite/Dynamic/HeroHeadFrame/";
    public static readonly string s_Sprite_Dynamic_TeamIcon_Dir = "UGUI/Sprite/Dynamic/TeamIcon/";
    public static readonly string s_Sprite_Dynamic_TeamIconBg_Dir = "UGUI/Sprite/Dynamic/TeamIconBg/";
    public static readonly string s_Sprite_Dynamic_TeamIcon2_Dir = "UGUI/Sprite/Dynamic/TeamIcon2/";
    public static readonly string s_Sprite_System_Equip_Dir = "UGUI/Sprite/System/Equip/";
    public static readonly string s_Sprite_System_BattleEquip_Dir = "UGUI/Sprite/System/BattleEquip/";
    public static readonly string s_Sprite_System_Honor_Dir = "UGUI/Sprite/System/Honor/";
    public static readonly string s_Sprite_System_HeroSelect_Dir = "UGUI/Sprite/System/HeroSelect/";
    public static readonly string s_Sprite_System_Qualifying_Dir = "UGUI/Sprite/System/Qualifying/";
    public static readonly string s_Sprite_System_Burn_Dir = "UGUI/Sprite/System/Burn/";
    public static readonly string s_Sprite_System_Mall_Dir = "UGUI/Sprite/System/Mall/";
    public static readonly string s_Sprite_System_ShareUI_Dir = "UGUI/Sprite/System/ShareUI/";
    public static readonly string s_Sprite_System_Lobby_Dir = "UGUI/Sprite/System/Lobby/";
    public static readonly string s_Sprite_System_Wifi_Dir = "UGUI/Sprite/System/Wifi/";
    public static readonly string s_Sprite_System_Settlement_Dir = "UGUI/Sprite/System/Settlement/";
    public static readonly string s_Sprite_System_GiftCenter_Dir = "UGUI/Sprite/System/GiftCenter/";
    public static readonly string s_Sprite_System_Guild_RedEnvelope = "UGUI/Sprite/System/Guild/RedEnvelope/";
    /// <summary>
    /// The same folder as s_Sprite_Dynamic_Signal_Dir, but written out again rather than derived
    /// from it. If the folder moves, both need the new path.
    /// </summary>
    public static readonly string s_battleSignalTemplateDir = "UGUI/Sprite/Dynamic/Signal/";
    public static readonly string s_Form_Part_GiftSkin_Dir = "UGUI/Form/Part/GiftSkin/";
    public static readonly string s_Form_Notice_Dir = "UGUI/Form/Notice/";

    /// <summary>
    /// These six are bare names without folder or extension, unlike the paths above, so none of the
    /// folder fields is part of them.
    /// </summary>
    public static readonly string s_heroSceneBgPath = "UIScene_HeroInfo";
    public static readonly string s_heroSkinNewSceneBgPath = "UIScene_NewHeroOrSkin";
    public static readonly string s_heroSelectBgPath = "UIScene_HeroSelect";
    public static readonly string s_recommendHeroInfoBgPath = "UIScene_Recommend_HeroInfo";
    public static readonly string s_lotterySceneBgPath = "UIScene_Lottery";
    public static readonly string s_battleResultBgPath = "UIScene_BattleResult";

    /// <summary>
    /// Complete picture paths without an extension, here "UGUI/Sprite/System/HeroSelect/Voice". All
    /// four follow s_Sprite_System_HeroSelect_Dir when it changes, and need it initialized before
    /// them.
    /// </summary>
    public static readonly string s_voiceIcon_path = s_Sprite_System_HeroSelect_Dir + "Voice";
    public static readonly string s_no_voiceIcon_path = s_Sprite_System_HeroSelect_Dir + "NoVoice";
    public static readonly string s_microphone_path = s_Sprite_System_HeroSelect_Dir + "Microphone";
    public static readonly string s_no_microphone_path = s_Sprite_System_HeroSelect_Dir + "NoMicrophone";

    /// <summary>
    /// The folder is spelled out in each of the five, so a change to s_Sprite_Dynamic_TeamIcon_Dir
    /// doesn't reach them. The number at the end has two digits: camp 1 is "01".
    /// </summary>
    public static readonly string s_iconRes_Camp1 = "UGUI/Sprite/Dynamic/TeamIcon/01";
    public static readonly string s_iconRes_Camp2 = "UGUI/Sprite/Dynamic/TeamIcon/02";
    public static readonly string s_iconRes_Camp3 = "UGUI/Sprite/Dynamic/TeamIcon/03";
    public static readonly string s_iconRes_Camp4 = "UGUI/Sprite/Dynamic/TeamIcon/04";
    public static readonly string s_iconRes_Camp5 = "UGUI/Sprite/Dynamic/TeamIcon/05";
    /// <summary>
    /// Names only, with no folder. The index counts from 0 and the names from 1, so index 0 gives
    /// "Circle01" and index 4 "Circle05"; index 5 throws.
    /// </summary>
    public static readonly string[] s_iconRes_Circle = ["Circle01", "Circle02", "Circle03", "Circle04", "Circle05"];

    public static readonly string s_gameFontHaHeiPath = "UGUI/Font/gameFontYaHei";
    public static readonly Font? s_gameFontHaHei;
    /// <summary>
    /// Gives "UGUI/Sprite/Dynamic/BustHero/gray", a picture inside the hero folder, so it moves
    /// along with s_Sprite_Dynamic_BustHero_Dir.
    /// </summary>
    public static readonly string s_ui_graySpritePath = s_Sprite_Dynamic_BustHero_Dir + "gray";
    /// <summary>
    /// SetImageSprite compares this exactly with the name of the renderer's shader. On a match the
    /// template counts as having no special material, and the image's own material is set to null
    /// instead of a copy.
    /// </summary>
    public static readonly string s_ui_defaultShaderName = "Sprites/Default";
    /// <summary>
    /// The order links two methods: GetMaterailMaskPars reads one number per name, and
    /// SetMaterailMaskPars writes them back by the same index, so pars[1] is "_Stencil" in both.
    /// SetImageSprite uses the pair to carry an image's masking over to its new material. The write
    /// loop runs over the length of this list, so a shorter array of numbers throws.
    /// </summary>
    public static readonly string[] s_materianlParsKey =
        ["_StencilComp", "_Stencil", "_StencilOp", "_StencilWriteMask", "_StencilReadMask", "_ColorMask"];

    /// <summary>Control characters, emoji, the vertical bar and markup tags.</summary>
    public static readonly Regex s_regexEmoji =
        new(@"[\u0000-\u0019]|\ud83c[\udf00-\udfff]|\ud83d[\udc00-\udeff]|\ud83d[\ude80-\udeff]|\u007c|<[^>]*>");
    /// <summary>
    /// Starts empty. The field can't be given another list, but callers can add to this one, and
    /// they all share it.
    /// </summary>
    public static readonly List<char> s_replaceCharList = [];
    public static readonly Vector3 s_vector3_One = Vector3.One;

    public static readonly Color s_Color_White = new(1, 1, 1);
    /// <summary>
    /// The f matters: 125 / 255f is about 0.49, while 125 / 255 between whole numbers would be 0
    /// and leave the colour fully transparent.
    /// </summary>
    public static readonly Color s_Color_White_HalfAlpha = new(1, 1, 1, 125 / 255f);
    /// <summary>
    /// The last value, the alpha, is 0: what is drawn with this colour is wholly transparent, not
    /// solid.
    /// </summary>
    public static readonly Color s_Color_White_FullAlpha = new(1, 1, 1, 0);
    /// <summary>
    /// About 0.314 per channel. SetImageGrey puts it in place of the graphic's colour and doesn't
    /// remember the old one, so a graphic that wasn't white needs its own colour passed as
    /// defaultColor to get it back.
    /// </summary>
    public static readonly Color s_Color_Grey = new(80 / 255f, 80 / 255f, 80 / 255f);
    public static readonly Color s_Color_GrayShader = new(0, 1, 1);
    public static readonly Color s_Color_Full = new(1, 1, 1);
    /// <summary>
    /// About 0.392 per channel, between s_Color_Grey at 0.314 and s_Color_InCD at 0.486.
    /// </summary>
    public static readonly Color s_Color_DisableGray = new(100 / 255f, 100 / 255f, 100 / 255f);
    public static readonly Color s_Color_InCD = new(124 / 255f, 124 / 255f, 124 / 255f);
    public static readonly Color s_Text_Color_White = new(1, 1, 1);
    public static readonly Color s_Text_Color_Disable = new(0.5f, 0.5f, 0.5f);
    /// <summary>
    /// This amber recurs below under many names, as do one red, green, blue and mid grey. Each is a
    /// literal of its own, so a new shade must be entered at every name that should follow it.
    /// </summary>
    public static readonly Color s_Text_Color_Vip_Chat_Self = new(0.95f, 0.71f, 0.35f);
    public static readonly Color s_Text_Color_Vip_Chat_Other = new(0.95f, 0.71f, 0.35f);
    /// <summary>
    /// Red stands for the highest step here, then amber, green and blue going down. The battery
    /// colours below run the other way, with red for the lowest.
    /// </summary>
    public static readonly Color Intimacy_Full = new(0.9f, 0.3f, 0.3f);
    public static readonly Color Intimacy_High = new(0.95f, 0.71f, 0.35f);
    public static readonly Color Intimacy_Mid = new(0.4f, 0.8f, 0.4f);
    public static readonly Color Intimacy_Low = new(0.4f, 0.6f, 0.95f);
    public static readonly Color Intimacy_Freeze = new(0.5f, 0.5f, 0.5f);
    /// <summary>
    /// Also the last entry of s_Text_Color_Hero_Advance and the second of both total damage arrays,
    /// which change with it.
    /// </summary>
    public static readonly Color s_Text_Color_Self = new(0.95f, 0.71f, 0.35f);
    public static readonly Color s_Text_Color_Camp_1 = new(0.4f, 0.6f, 0.95f);
    public static readonly Color s_Text_Color_Camp_2 = new(0.9f, 0.3f, 0.3f);
    public static readonly Color s_Text_Color_CommonGray = new(0.5f, 0.5f, 0.5f);
    public static readonly Color s_Text_Color_MyHeroName = new(0.95f, 0.71f, 0.35f);
    public static readonly Color s_Text_OutLineColor_MyHeroName = new(0, 0, 0);
    public static readonly Color s_Text_Color_Team_Mode_Normal = new(1, 1, 1);
    public static readonly Color s_Text_Color_Team_Mode_Select = new(0.95f, 0.71f, 0.35f);
    public static readonly Color s_Text_Color_ListElement_Normal = new(0.5f, 0.5f, 0.5f);
    public static readonly Color s_Text_Color_ListElement_Select = new(1, 1, 1);
    public static readonly Color s_Text_Color_Hero_Name_Active = new(1, 1, 1);
    public static readonly Color s_Text_Color_Hero_Name_DeActive = new(0.5f, 0.5f, 0.5f);
    public static readonly Color s_Text_Color_Camp_Allies = new(0.4f, 0.6f, 0.95f);
    public static readonly Color s_Text_Color_Camp_Enemy = new(0.9f, 0.3f, 0.3f);
    public static readonly Color s_Text_Color_Blue = new(0.4f, 0.6f, 0.95f);
    public static readonly Color s_Text_Color_Green = new(0.4f, 0.8f, 0.4f);
    public static readonly Color s_Text_Color_Settle_FightScore_Up = new(0.4f, 0.8f, 0.4f);
    public static readonly Color s_Text_Color_Settle_FightScore_Donw = new(0.9f, 0.3f, 0.3f);
    public static readonly Color s_Color_Button_Disable = new(0.5f, 0.5f, 0.5f);
    public static readonly Color s_Color_BraveScore_BaojiKedu_On = new(0.95f, 0.71f, 0.35f);
    public static readonly Color s_Color_BraveScore_BaojiKedu_Off = new(0.5f, 0.5f, 0.5f);
    public static readonly Color s_Color_EnemyHero_Button_PINK = new(0.9f, 0.3f, 0.3f);
    public static readonly Color s_Color_Battery_Low = new(0.9f, 0.3f, 0.3f);
    public static readonly Color s_Color_Battery_Mid = new(0.95f, 0.71f, 0.35f);
    public static readonly Color s_Color_Battery_High = new(0.4f, 0.8f, 0.4f);
    public static readonly Color s_Text_Color_Can_Afford = new(1, 1, 1);
    /// <summary>
    /// Also the first entry of both skill colour arrays below, so another shade here recolours
    /// those texts too.
    /// </summary>
    public static readonly Color s_Text_Color_Can_Not_Afford = new(0.9f, 0.3f, 0.3f);

    /// <summary>
    /// Five entries, index 0 to 4. They don't match the numbered text colours: index 0 is red,
    /// while s_Text_Color_Camp_1 is blue.
    /// </summary>
    public static readonly Color[] campColor = [Color.Red, new(0.325f, 0.411f, 0.58f), Color.Green, Color.Cyan, Color.Yellow];
    /// <summary>
    /// Built from colours above, so it has to stay below them; otherwise it would take their
    /// default values. By index: white, green, blue, magenta, amber.
    /// </summary>
    public static readonly Color[] s_Text_Color_Hero_Advance = [s_Color_White, s_Text_Color_Green, s_Text_Color_Blue, Color.Magenta, s_Text_Color_Self];
    /// <summary>
    /// By index: red, blue, white, green. The array after it has the same entries but is a separate
    /// object, so a change to one doesn't show in the other.
    /// </summary>
    public static readonly Color[] s_Text_Skill_HurtType_Color = [s_Text_Color_Can_Not_Afford, s_Text_Color_Blue, s_Color_White, s_Text_Color_Green];
    public static readonly Color[] s_Text_SkillName_And_HurtValue_Color = [s_Text_Color_Can_Not_Afford, s_Text_Color_Blue, s_Color_White, s_Text_Color_Green];
    /// <summary>
    /// This array and the next two have two entries each: index 0 is white and index 1 amber, for
    /// text and value alike, with a black outline for both.
    /// </summary>
    public static readonly Color[] s_Text_Total_Damage_Text_Color = [s_Color_White, s_Text_Color_Self];
    public static readonly Color[] s_Text_Total_Damage_Value_Color = [s_Color_White, s_Text_Color_Self];
    public static readonly Color[] s_Text_Total_Damage_Text_Outline_Color = [Color.Black, Color.Black];
}
